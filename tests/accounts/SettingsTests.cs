/*
 * Plays a whole game through the settings sheet and what hangs on it: news, language, layout,
 * terms, account deletion and the letters that pay for an e-mail address. Each test builds its own
 * WholeGame, with the day, language or stored state chosen at the start, and then taps controls by
 * name. Dialog, Text, Sees and Amount tell what came of it. The order of taps matters, since each
 * relies on the dialog the one before left open. Restarts inside a test check what was saved, and
 * balances are compared with one noted earlier, so that a second payment shows.
 */
using Core;
using Core.Analytics;
using Localization;
using Server;
using Services;
using Services.Consent;
using UI;
using UI.Modals;
using Veltrane;
using Vuxo.Audio;
using static Tests.Accounts.Neighbourly;

namespace Tests.Accounts;

public class SettingsTests
{
    [Theory]
    [InlineData("EN")]
    [InlineData("DE")]
    public void Every_control_does_something(string language)
    {
        using var game = new WholeGame(day: 5, language: language);
        game.OpenSettings();
        game.Look(game.Dialog<SettingsModal>(), $"settings_{language}");

        // One call presses the three controls in turn; the tuple below then checks both sound
        // flags and the copied user id together.
        game.Tap("Music/Mute", "Sounds/Mute", "CopyId");
        Assert.Equal((false, false, UserService.Instance.GetUserId()), (Sounds.MusicEnabled, Sounds.SoundsEnabled, App.Clipboard));
        Assert.Equal(Translator.Phrase("settings_music_off"), game.Text("Music/Name"));
        foreach (string button in new[] { "Facebook/Connect", "PlayGames/Connect", "Feedback", "Noticeboard", "Pigeons", "Postcards", "Boathouse", "Terms", "Privacy" })
            OpensPage(button);

        // Each leave action has to end with settings on top again, because Opens asks for that
        // dialog last.
        Opens<LanguageSwitchModal>("Language", () => game.Tap("Close"));
        Opens<CreditsModal>("Credits", () => game.Tap("Close"));
        Opens<EmailSignUpModal>("Letters", () => game.Tap("Close"));
        // This way out is Cancel, so the shared save must not be marked for deletion; the next
        // pass goes through Confirm.
        Opens<AccountDeleteConfirmModal>("DeleteAccount", () => game.Tap("Understood", "Understood", "Cancel"));
        Assert.False(Shared.AccountPendingDeletion);
        game.Tap("DeleteAccount", "Understood", "Confirm");
        game.Look(game.Dialog<AccountDeleteSuccessModal>(), $"settings_deleted_{language}");
        game.Tap("Ok");
        Assert.Equal(Translator.Phrase("settings_pendingdeletion"), game.Text("DeleteAccount"));
        game.Look(game.Dialog<SettingsModal>(), $"settings_marked_{language}");
        // With the deletion already pending, another tap must leave settings as the open dialog.
        // The mark outlasts it: the help dialog further down still shows the pending phrase.
        game.Tap("DeleteAccount");
        game.Dialog<SettingsModal>();
        Opens<MoreGamesModal>("MoreGames", () =>
        {
            OpensPage("Harbour");
            OpensPage("Orchard");
            game.Tap("Close");
        });
        Opens<HelpModal>("Help", () =>
        {
            OpensPage("Contact");
            game.Tap("Tracking/Switch");
            // One tap on the switch has to bring consent to false, and the help dialog must tell
            // of the same pending deletion as settings does.
            Assert.Equal((false, Translator.Phrase("settings_pendingdeletion")), (AdPrivacy.HasUserConsent(), game.Text("Delete")));
            game.Tap("Close");
        });

        // The news tab is opened, left and opened again, so a post built anew on each visit would
        // make the count below more than one.
        game.Tap("NewsTab", "AccountTab", "NewsTab");
        game.Look(game.Dialog<SettingsModal>(), $"settings_no_news_{language}");
        Assert.True(game.Sees("Banner") && SceneObject.FindAll<NewPost>().Count() == 1);
        game.Tap("Close");
        Assert.Null(game.Screens.ActiveModal);

        void OpensPage(string button)
        {
            game.Tap(button);
            // A page counts as opened when the sheet has a title that does not occur in the
            // missing page's text; otherwise a dead link would pass by showing that page. The
            // button's name is the failure message, as many buttons share this line.
            Assert.True(game.Sheet is { Title.Phrase: { } title } && !File.ReadAllText(MissingPage(language)).Contains(title), button);
            game.Tap("SheetClose");
        }

        // Opens the dialog by its button, takes its picture under the type's name, runs the given
        // way out and checks that settings is back, so a way out that closes too much or too
        // little fails here.
        void Opens<T>(string button, Action leave) where T : Modal
        {
            game.Tap(button);
            game.Look(game.Dialog<T>(), $"dialog_{typeof(T).Name}_{language}");
            leave();
            game.Dialog<SettingsModal>();
        }
    }

    [Fact]
    public void The_towns_button_leads_to_the_news_which_are_read_then()
    {
        using var game = new WholeGame(day: 5, offers: true);
        game.Host.Run(1);
        game.Tap("Sides/News");
        game.Look(game.Dialog<SettingsModal>(), "settings_news");
        Assert.True(game.Sees("Headline"));
        // Nothing was tapped after the dialog opened, so opening the news is itself what marks
        // them as read.
        Assert.False(game.Get<NewsFeatureService>().HasUnreadNews());
    }

    [Fact]
    public void Another_language_loses_nothing_and_doubles_nothing()
    {
        using var game = new WholeGame(day: 3);
        game.Give(Pearls, 123);
        // Noted after the gift, so the comparison after the reload also covers the 123 pearls
        // given just before.
        double pearls = game.Amount(Pearls);
        game.OpenSettings();
        game.Tap("Language");
        // TapAndReload first waits for the loader to stop being loaded; without that, the wait for
        // the town could end at once on the old one.
        game.TapAndReload("Language2");
        game.Host.Picture("town_DE");

        Assert.Equal("DE", StandIns.Surroundings.Language());
        game.OpenSettings();
        Assert.Equal(("Konto", pearls), (game.Text("AccountTab"), game.Amount(Pearls)));
        var hazel = game.Get<ICurrencyManager>().GetCurrency<IUpgradeableCurrency>("mg01_hazel_card")!;
        game.Show<CharacterUpgradeModal>(dialog => dialog.Initialize(hazel)).Close();
        game.Host.Run(0.5);
        // 12345 is 12.345 thousand and is shown as 12,34, with a decimal comma and a thin space
        // before the unit.
        Assert.Equal(("Crumb & Tochter", "12,34\u2009Tsd"), (hazel.GetVisuals<CharacterVisualData>()!.ModifierVisuals.ModifierName, Translator.AbbreviateNumberShort(12345)));
        game.Tap("Facebook/Connect", Robin);
        // Connecting pays 20 pearls; a reward handled twice after the reload would give 40.
        Assert.Equal(pearls + 20, game.Amount(Pearls));
        Assert.Single(SceneObject.FindAll<ScreenManager>());
    }

    [Theory]
    [InlineData(720, 960)]
    [InlineData(1280, 720)]
    [InlineData(1200, 400)]
    public void In_the_phone_layout_every_window_leaves_room_for_dialogs_and_the_town(int width, int height)
    {
        using var game = new WholeGame(day: 3);
        // A billion of the stage's own currency, so that the price is not what keeps BuyButton
        // from working below.
        game.Give(game.Stats.GameCurrencyId!, 1e9);
        game.OpenSettings();
        // At the starting size the switch is not offered; it has to appear after the resize, or
        // the tap on it fails.
        Assert.False(game.Sees("Classic/Switch"));
        game.Host.Resize(width, height);
        game.Tap("Classic/Switch");
        game.Look(game.Dialog<SettingsModal>(), $"settings_phone_layout_{width}");
        game.Tap("Close", "Tabs/Store", "Tabs/Store", "BuyButton");
        game.Host.Picture($"town_phone_layout_{width}");
        Assert.Contains(game.Stats.StageGenerators, shop => shop.generatorSavedData.isPurchased);
    }

    [Fact]
    public void The_terms_stay_until_they_are_agreed_to()
    {
        using var game = new WholeGame(tutorials: true, prepare: () =>
        {
            // The terms still open with version 1 stored, so this value does not count as
            // agreement to the present ones.
            Preferences.SetNumber("AgreedTermsVersion", 1);
            // Consent starts out refused, so the true at the end has to come from the run itself
            // and to have been saved before the restart.
            Preferences.SetNumber(AdPrivacy.AdTrackingKey, 0);
        });
        game.Host.Run(2);
        game.Look(SceneObject.FindAny<TermsAgreementModal>()!, "terms");
        // Reading the terms and closing the sheet must not dismiss the dialog, since ConfirmButton
        // is pressed on it afterwards.
        game.Tap("Terms", "SheetClose", "ConfirmButton");
        game.Restart();
        Assert.Equal((true, false), (AdPrivacy.HasUserConsent(), game.Sees("TermsAgreementModal")));
    }

    [Fact]
    public void A_confirmed_address_pays_once()
    {
        using var game = new WholeGame(day: 3);
        double pearls = game.Amount(Pearls);
        game.OpenSettings();
        game.Tap("Letters");
        // The first five are malformed: empty, nothing before the @, two of them, a space, and a
        // domain without a dot. The last is well formed but its domain is refused, which has a
        // phrase of its own.
        foreach (string address in new[] { "", "@b.example", "a@@b.example", "a b@c.example", "a@example", "a@spam.example" })
        {
            game.Enter(address);
            game.Tap("Save");
            Assert.Equal(Translator.Phrase(address.Contains("spam") ? "email_signup_refused" : "email_signup_email_error"), game.Text("Error"));
        }
        game.Enter("me@home.example");
        game.Tap("Save");
        game.Look(game.Dialog<EmailSignUpResponseModal>(), "letters_pending");
        // The sign-up is still unconfirmed here, and has to outlast the restart for OpenLetter to
        // be there below.
        game.Restart();

        game.OpenSettings();
        game.Tap("Letters", "OpenLetter", "SheetChoice0", "SheetClose");
        game.Host.Run(1);
        game.Look(game.Dialog<EmailSignUpResponseModal>(), "letters_rewarded");
        game.Tap("Collect");
        Assert.Equal(Translator.Phrase("mailing_list_offer_confirmed"), game.Text("Letters/Words"));
        game.Tap("Letters");
        Assert.True(game.Sees("Confirmed"));
        game.Tap("Ok");
        game.CloseDialogs();
        game.Show<FreeOffersModal>();
        Assert.Equal(Translator.Phrase("mailing_list_offer_confirmed"), game.Text("Letters/Words"));
        // The balance is read after one more launch, so a reward paid again at the start would
        // show as 50 instead of 25.
        game.Restart();
        game.Host.Run(1);
        Assert.Equal(pearls + 25, game.Amount(Pearls));
    }

    [Fact]
    public void The_free_offers_lead_to_the_letter_too()
    {
        using var game = new WholeGame(day: 3);
        game.Show<FreeOffersModal>();
        // The button is looked for beneath the offer and pressed directly; the half second after
        // it lets the sign-up dialog open and take the typing.
        SceneObject.Find("Letters")!.GetInChildren<Button>()!.Press();
        game.Host.Run(0.5);
        // Without a click into the line.
        game.Host.Type("me@home.example");
        game.Tap("Save");
        game.CloseDialogs();

        game.Show<FreeOffersModal>();
        Assert.Contains(SceneObject.Find("Letters")!.GetAllInChildren<Label>(), label => label.Text == Translator.Phrase("mailing_list_offer_pending"));
    }

    [Fact]
    public void The_pop_up_rests_when_it_is_sent_away_and_pays_once_when_it_is_not()
    {
        // Set before the game starts, because the pop-up is expected within the first second.
        using var game = new WholeGame(day: 7, prepare: () => AnalyticsSaveData.Instance!.accountSessionId = 50);
        game.Host.Run(1);
        game.Look(game.Dialog<EmailCollectionPopUpModal>(), "dialog_EmailCollectionPopUpModal");
        // This is no readable time, yet closing the pop-up and starting again must both work with
        // it in the session data.
        UserService.Instance.CurrentSession!.PlayerData.EmailCollectionModalSessionData!.ServerUTCTimeStampNow = "soon";
        game.Tap("Close");
        game.Restart();
        // Inactive objects are searched too, so a pop-up that was built but kept hidden also
        // fails.
        Assert.Empty(SceneObject.FindAll<EmailCollectionPopUpModal>(inactive: true));

        // A little over seven days away is enough for the pop-up to return, while the immediate
        // restart above was not.
        game.Restart(away: TimeSpan.FromDays(7.1));
        game.Host.Run(1);
        while (game.Screens.ActiveModal is { } other and not EmailCollectionPopUpModal) other.Close();
        // The loop ends at the pop-up or when no dialog is left; in the second case this gives the
        // pop-up time to open.
        game.Host.Run(1);
        // Noted only now, so that whatever the week away brought is not taken for the reward.
        double pearls = game.Amount(Pearls);
        game.Enter("me@home.example");
        // The button is kept so that it can be pressed twice with no frame between; the second
        // press must not pay again, which would make 50.
        Button save = game.Dialog<EmailCollectionPopUpModal>().PositiveButton!;
        save.Press();
        save.Press();
        game.Host.Run(1);
        Assert.Equal(pearls + 25, game.Amount(Pearls));
    }

    [Fact]
    public void The_pop_up_that_was_sent_away_does_not_come_back_from_an_event()
    {
        using var game = new WholeGame(day: 7, at: Festivities.Regatta, prepare: () => AnalyticsSaveData.Instance!.accountSessionId = 50);
        game.Host.Run(1);
        while (game.Screens.ActiveModal is { } other and not EmailCollectionPopUpModal) other.Close();
        game.Host.Run(1);
        game.Dialog<EmailCollectionPopUpModal>();
        game.Tap("Close");
        // Going to the event and home again loads the town once more, which must not bring back
        // what was closed.
        game.EnterEvent();
        game.GoHome();
        game.Host.Run(1);
        Assert.Empty(SceneObject.FindAll<EmailCollectionPopUpModal>(inactive: true));
    }

    /// <summary>
    /// The text shown in place of a page that does not exist, German for DE and English for any
    /// other language. OpensPage compares titles with it.
    /// </summary>
    private static string MissingPage(string language) =>
        Path.Combine(AppContext.BaseDirectory, "content/server/pages", language == "DE" ? "missing.de.md" : "missing.md");
}
