using Core;
using Server;
using UI.Modals;
using Veltrane;

namespace Tests.Accounts;

/// <summary>What a player does with an account.</summary>
internal static class Neighbourly
{
    public const string Pearls = "shrd_currency_hard";

    /// <summary>The sign-in sheet's buttons for a fresh profile, and for the one that has a town.</summary>
    public const string Robin = "SheetChoice0", Edda = "SheetChoice2";

    public static SharedSaveData Shared => PlayerSaveState.Instance.Root.SharedSave;

    extension(WholeGame game)
    {
        public void OpenSettings()
        {
            game.CloseDialogs();
            game.Tap("Settings");
            game.Dialog<SettingsModal>();
        }

        /// <summary>On the friends' tab, and past the reward.</summary>
        public void FindFriends()
        {
            if (!game.Sees("FacebookConnect")) game.Tap("Friends");
            game.Tap("FacebookConnect", Robin);
            game.Dialog<FreeOfferCompleteModal>();
            game.Tap("Ok");
            game.Host.Run(2.5);
        }

        /// <summary>Puts this in the dialog's line, in place of what stands there.</summary>
        public void Enter(string text)
        {
            game.Tap("Field");
            SceneObject.Find("Field")!.Get<TextBox>()!.Text = "";
            game.Host.Type(text);
        }

        /// <summary>Taps what loads the game anew, and waits for the town.</summary>
        public void TapAndReload(string button)
        {
            game.Host.Tap(button);
            Assert.True(game.Host.RunUntil(() => !PexilLoader.Instance.IsLoaded), "The game wasn't loaded anew");
            game.Host.AwaitGame();
        }

        public void SaveNow() => game.Host.Await(UserService.Instance.SaveUserToServer());
    }
}
