/*
 * Takes an address from the entry field, checks its shape on the device and posts it with the user
 * id to the sign-up endpoint. Submit drives it: a mismatch or a refusal puts the dialog into its
 * error state, while a created entry goes to UpdateSignUpStatus, which writes the server's answer
 * into the player data, opens the follow-up dialog and closes this one. Initialize has to run
 * first, since it fetches the user id that Submit sends.
 */
using System.Text.RegularExpressions;
using Core.Analytics;
using Localization;
using Server;

namespace UI.Modals;

/// <summary>Takes the player's address for the mailing list.</summary>
public partial class EmailSignUpModal : TextEntryModal
{
    private string _inputText = "", _userId = "";

    protected virtual string PlaceHolderDefaultLocKey => "";

    private static PlayerDataObject? Player => UserService.Instance.CurrentSession?.PlayerData;

    /// <summary>What the analytics call the server's code.</summary>
    public static string GetErrorFromCode(string? code) => code switch
    {
        "7001" => "Empty Email",
        "7002" => "Invalid Email",
        "7003" => "Email blacklisted",
        "7004" => "Email sign up error",
        "7005" => "Email already used",
        "7006" => "Email unsubscribed",
        _ => "",
    };

    public override void Initialize()
    {
        base.Initialize();
        _userId = UserService.Instance.GetUserId();
        ResetState();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        placeholderText.Text = Player?.email is { Length: > 0 } known ? known : PlaceHolderDefaultLocKey == "" ? "" : Translator.Phrase(PlaceHolderDefaultLocKey);
    }

    /// <summary>
    /// Without a session the comparison is null != true, so the button stays usable; only an
    /// address already collected locks it.
    /// </summary>
    protected override void UpdateButtonState() => saveButton.Interactable = Player?.HasEmailBeenCollected() != true;

    protected override async Task Submit()
    {
        _inputText = inputField.Text;
        if (!Address().IsMatch(_inputText))
        {
            ShowError("email_signup_email_error");
            return;
        }
        var request = new HTTPRequest("/email/signup", "POST", new Dictionary<string, object?> { ["uid"] = _userId, ["emailAddress"] = _inputText });
        // A null answer ends the method with an exception, so the lines below can count on a
        // response.
        EmailSignUpResponseData response = await HTTPClient.SendRequestAsync<EmailSignUpResponseData>(request, 3)
            ?? throw new InvalidOperationException("The sign-up got no answer.");
        if (response.isCreated)
        {
            UpdateSignUpStatus(response);
            return;
        }
        ShowError(response.errorMsg ?? "");
        // The player sees the server's phrase, while the analytics get a fixed English name:
        // "7005" goes out as "Email already used", an unknown code as an empty text.
        AnalyticsMediator.Report(platform => platform.OnEmailSignUpError(GetErrorFromCode(response.errorCode), _inputText));
    }

    /// <summary>The server has taken the address.</summary>
    protected virtual void UpdateSignUpStatus(EmailSignUpResponseData response)
    {
        (Player!.email, Player.emailStatus) = (response.email, response.emailStatus);
        AnalyticsMediator.Report(platform => platform.OnEmailSubmitted("new"));
        _screenManager.ShowModal<EmailSignUpResponseModal>(forceToTopOfQueue: true)?.SetEmailStatus(response.emailStatus);
        Close();
    }

    [GeneratedRegex(@"^[^@\s]+@[^@\s]+\.[^@\s]+\z")]
    private static partial Regex Address();

    private void ShowError(string phrase)
    {
        SetErrorState();
        responseMessageError.Text = Translator.Phrase(phrase);
    }
}
