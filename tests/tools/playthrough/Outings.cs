/*
 * Makes trips by taps to the garden and the settings, then reads the game's own state and notes an
 * experience only if that shows the trip's effect. GoToTown comes before the taps and again after
 * them, so the result is read once the dialogs they raised are answered.
 */
using Core.Auth;
using Localization;
using Platform.SignIn;
using Tests.Accounts;
using UI;

namespace Tests.Tools.Playthrough;

/// <summary>What the tapping player does once or twice in a game: the garden, and the settings.</summary>
internal sealed class Outings(WholeGame game, Hand hand, Replies replies, Experiences lived)
{
    /// <summary>When a prize waits for its plot.</summary>
    public void VisitGarden()
    {
        replies.GoToTown();
        if (game.Sees("Collections/Sign/Alert") && hand.Seek(SceneObject.FindAny<CollectionsButton>()!.Button))
        {
            hand.Wait(1);
            replies.GoToTown();
        }
        // Read whether or not a visit was just made; an empty collection gives null and notes
        // nothing.
        if (Neighbourly.Shared.CollectionsSaveData.CollectionData.Keys.FirstOrDefault() is { } prize) lived.Note(Experience.PrizePlaced, prize);
    }

    public void LinkAccount()
    {
        if (lived.Has(Experience.LinkedAccount)) return;
        InSettings("Facebook/Connect", Neighbourly.Robin);
        if (SignIn.Service.CurrentUser!.Providers.Any(link => link.ProviderId == ProviderIds.Facebook)) lived.Note(Experience.LinkedAccount);
    }

    public void ChangeLanguage()
    {
        if (lived.Has(Experience.OtherLanguage)) return;
        string before = game.Text("Tabs/Store");
        InSettings("Language", "Language2");
        if (game.Text("Tabs/Store") != before) lived.Note(Experience.OtherLanguage, Translator.CurrentLanguage);
    }

    /// <summary>
    /// The first button that can't be tapped ends the row, and the caller learns of it only from
    /// unchanged state.
    /// </summary>
    private void InSettings(params string[] buttons)
    {
        replies.GoToTown();
        foreach (string button in buttons.Prepend("Tabs/Settings"))
        {
            if (!hand.Tap(button)) break;
            hand.Wait(1);
        }
        replies.GoToTown();
    }
}
