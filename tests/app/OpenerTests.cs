/*
 * Makes sure that dialogs can really be reached, first by searching the game's sources for calls
 * that open them and then by bringing some of them up in a whole game. The search compares the
 * dialog types of the assembly with the type names found by the Opening pattern. The other tests
 * use commands of the developer terminal, sent through Run, to cause a mishap or change the
 * configuration, and then tap until the expected dialog is there.
 */
using System.Text.RegularExpressions;
using Tests.Accounts;
using UI.Modals;
using UI.Modals.EventModals;
using UI.Screens;
using Veltrane;
using Vuxo.DebugTerminal;

namespace Tests.Shell;

/// <summary>A dialog can be whole, with a test of its own, and still never come up.</summary>
public partial class OpenerTests
{
    [Fact]
    public void Code_opens_every_dialog_but_the_spare_ones()
    {
        // The list must match exactly and in order of name. It fails when a dialog loses its last
        // caller, and also when one of these gains a caller and has to be taken off.
        string[] spare =
        [
            nameof(BusinessUpgradeSuccessModal), nameof(CloseGameConfirmModal), nameof(EventDetailsModal), nameof(LoginConfirmModal),
            nameof(LogoutConfirmModal), nameof(RewardEffectModal),
        ];
        // The countdown is a part of the contest's own template.
        HashSet<string> opened =
            [nameof(CountDownModal), .. Sources.OfGame.SelectMany(file => Opening().Matches(File.ReadAllText(file))).Select(call => call.Groups[1].Value)];

        Assert.Equal(
            spare,
            from type in typeof(Modal).Assembly.GetTypes()
            where type.IsSubclassOf(typeof(Modal)) && !type.IsAbstract && !opened.Contains(type.Name)
            orderby type.Name
            select type.Name);
    }

    /// <summary>
    /// The taps are separated by spaces, so the second case makes three: Tabs/Store,
    /// Beam/Row/BaseButton and Event/Views/Update. A name with a space in it can't be used here.
    /// </summary>
    [Theory]
    [InlineData("event paused", "Event/Views/Announcement", typeof(EventAnnouncementModal))]
    [InlineData("event newer", "Tabs/Store Beam/Row/BaseButton Event/Views/Update", typeof(UpdateRequiredEventModal))]
    [InlineData("event large", "Event/Views/InProgress Enter", typeof(EventDownloadRequiredModal))]
    [InlineData("friends expired", "Friends", typeof(FacebookReconnectModal))]
    [InlineData("friends timeout", "Friends", typeof(GeneralErrorModal))]
    public void A_developer_can_bring_about_a_mishap(string command, string taps, Type dialog)
    {
        using var game = new WholeGame(day: 6, at: Festivities.Regatta, development: true);
        game.Host.Tolerate("Request timeout");
        // The friends' mishaps need a connected account, so the connection is made before the
        // command breaks it.
        if (command.StartsWith("friends", StringComparison.Ordinal))
        {
            game.OpenSettings();
            game.Tap("Facebook/Connect", Neighbourly.Robin);
        }
        game.CloseDialogs();
        Run(game, command);
        game.Tap(taps.Split(' '));
        Assert.True(game.Host.RunUntil(() => game.Screens.ActiveModal?.GetType() == dialog, TimeSpan.FromSeconds(15)));
    }

    [Fact]
    public void New_content_is_loaded_and_a_lost_connection_is_tried_again()
    {
        using var game = new WholeGame(day: 3, development: true);
        Run(game, "build");
        game.Dialog<UpdateAvailableModal>();
        game.TapAndReload("Yes");

        Run(game, "offline true");
        // The loss is noticed only when the game next needs the server, so the dialog gets up to a
        // minute of game time.
        Assert.True(game.Host.RunUntil(() => game.Screens.ActiveModal is NetworkErrorModal, TimeSpan.FromMinutes(1)));
        // The connection has to be back before the retry, or the dialog would have no reason to go
        // away.
        Run(game, "offline false");
        game.Tap("Retry");
        Assert.Null(game.Screens.ActiveModal);
    }

    [Fact]
    public void Another_configuration_shuts_the_bank_and_asks_for_stars_in_the_games_own_dialog()
    {
        using var game = new WholeGame(day: 4, development: true, prepare: () =>
        {
            PlayerSaveState.Instance.Root.SharedSave.RatingPromptSaveData.FirstCoolerOpened = true;
            Preferences.SetNumber("pexil_session_id", 2);
        });
        game.Restart();
        // The settings are changed after the restart and before the market opens, so that the
        // running game meets them there.
        Run(game, "config BankPurchasingEnabled false");
        Run(game, "config GooglePlayInAppReview false");
        Run(game, "config NotificationPrePromptStage 99");
        StoreScreen market = game.OpenMarket();
        game.Pick(SceneObject.Find("PiggyBankOffer(Clone)/Open")!.Get<Picture>()!);
        // With purchases from the bank switched off, its offer still answers a tap, but with this
        // dialog.
        game.Dialog<PromoNotFoundModal>().Close();
        game.Pick(market.GetTimedCooler(0));
        game.OpenCrate();
        game.Dialog<AppRatingModal>();
    }

    private static void Run(WholeGame game, string command)
    {
        Terminal.Shell.RunCommand(command);
        // The terminal keeps a command's error instead of throwing it, so a mistyped command is
        // caught here and not by a later tap that fails.
        Assert.Null(Terminal.Shell.IssuedErrorMessage);
        game.Host.Run(1);
    }

    /// <summary>
    /// The group catches the type argument: Open&lt;AppRatingModal&gt; gives AppRatingModal. Only a
    /// plain name between the brackets matches, so a call that passes its dialog type in another
    /// way isn't found.
    /// </summary>
    [GeneratedRegex(@"\b(?:ShowModal|Opens?|Ask|Create|\w+UserMessage)<(\w+)>")]
    private static partial Regex Opening();
}
