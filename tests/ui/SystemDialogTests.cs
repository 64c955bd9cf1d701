/*
 * Tests the native dialogs and the support mails that can be written from them. The host stands in
 * for the device: Answer presses a button of the dialog that is shown, and OpenedAddresses
 * collects the mail addresses that the game opens, whose subject and body the tests then take
 * apart. SignIn or StartGame is called only where a test needs a session or loaded phrases.
 */
using Core.Analytics;
using UI.NativeDialogs;
using Vuxo.Utils;

namespace Tests.Ui;

public sealed class SystemDialogTests : IDisposable
{
    private readonly GameHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_lost_connection_is_told_once_until_the_player_has_answered()
    {
        int closed = 0;
        NativeDialog first = ConnectionLostNativeDialog.Create("timeout", () => closed++);
        // While the first dialog is open, Create returns it and drops the new callback; had both
        // been kept, closed would be 11 and not 1.
        Assert.Same(first, ConnectionLostNativeDialog.Create("again", () => closed += 10));
        _host.Answer("Try again");
        Assert.Equal(1, closed);
        Assert.NotSame(first, ConnectionLostNativeDialog.Create("later", null));
    }

    [Fact]
    public void Who_writes_to_the_support_needs_no_ids_at_hand()
    {
        int closed = 0;
        NativeDialog dialog = LoadingErrorNativeDialog.Create("[default]:1 + 1 = 3");
        dialog.Closed += () => closed++;
        dialog.Show();
        _host.Answer("Email Support");
        string mail = Assert.Single(_host.OpenedAddresses).AbsoluteUri;
        Assert.Equal(1, closed);
        // Compared while still escaped, where %20 is a space and %0A a line break. The body is
        // unescaped afterwards to be read as text.
        Assert.StartsWith("mailto:help@brindlewick.example?subject=Brindlewick%20Support&body=%0A%0A", mail);
        string text = Uri.UnescapeDataString(mail);
        Assert.Contains("ErrorDetails: [default]:1 + 1 = 3\n\n\n", text);
        Assert.Contains($"INSTALLID: {PexilInstallAnalytics.Instance.RandomInstallGUID}", text);
        Assert.Contains("Custom Name: \n\n\nDEVICE INFO:", text);
    }

    [Fact]
    public void A_player_with_a_session_also_sends_what_the_device_is()
    {
        _host.SignIn();
        string text = EmailSupport.GetUserInfo("");
        Assert.Contains("DEVICE INFO:\nPLATFORM: Android\n", text);
        Assert.Contains("BATTERY STATUS: Discharging(100%)\n", text);
    }

    [Fact]
    public void A_mail_from_the_loading_screen_says_so()
    {
        _host.SignIn();
        EmailSupport.OpenSupportEmail("", isLoadingScreen: true);
        EmailSupport.OpenSupportEmail("Where is my duck?", isLoadingScreen: true);
        EmailSupport.OpenFeedbackEmail("");
        // The subject starts after the nine characters of "?subject=" and ends at the first &. An
        // empty one is replaced by the loading screen's text, a given one is kept.
        Assert.Equal(["Stuck at loading screen", "Where is my duck?", "Feedback"],
            _host.OpenedAddresses.Select(mail => Uri.UnescapeDataString(mail.Query[9..mail.Query.IndexOf('&')])));
    }

    /// <summary>They can be needed before the phrases have come, and have their English ones with them.</summary>
    [Fact]
    public void The_dialogs_say_the_same_with_phrases_and_without()
    {
        // Taken before StartGame, so these texts can't come from the phrases of a started game.
        // Title, message and buttons are joined to one line per dialog, and a difference in one of
        // them fails the comparison.
        string[] before = Say();
        _host.StartGame();
        Assert.Equal(before, Say());

        static string[] Say() =>
        [
            .. new[]
            {
                ConnectionLostNativeDialog.Create("", null), ConnectionRequiredNativeDialog.ToPlay(), ConnectionRequiredNativeDialog.ToLinkAccounts(),
                DownloadRequiredNativeDialog.Create(1), GooglePlayDependenciesFailedNativeDialog.Create(""), LoadingErrorNativeDialog.Create(""),
                ServerMaintenanceNativeDialog.Create(), UpdateRequiredNativeDialog.Create(),
            }.Select(dialog => string.Join("|", [dialog.Title, dialog.Message, .. dialog.Buttons])),
        ];
    }

    /// <summary>
    /// A megabyte is a million bytes here: 15,300,000 gives 15.3, where units of 1,048,576 would
    /// give 14.6.
    /// </summary>
    [Fact]
    public void The_size_of_a_download_is_told() =>
        Assert.Equal("A download of 15.3 MB is required to continue", DownloadRequiredNativeDialog.Create(15_300_000).Message);
}
