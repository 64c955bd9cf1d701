/*
 * Checks a new name on the device, sends it to the server and, once that has verified it, settles
 * the price and stores the name. Submit sorts the cases in order: an unchanged name just closes
 * the dialog, a mistake is shown, too small a balance opens GetMoreCurrencyModal, and the rest
 * goes through SendRequest to UpdateName. The shared save decides the terms: FreeNameChangeUsed
 * makes a change cost paidCost, and NameChangeRevoked blocks it.
 */
using Core;
using Core.Analytics;
using Localization;
using Server;
using UI.Screens;
using Veltrane;

namespace UI.Modals;

/// <summary>Lets the player choose a name: once for nothing, then for hard currency, which is taken when the server has agreed.</summary>
public class ChangeNameModal : TextEntryModal
{
    /// <summary>
    /// Both ends are allowed: 6 and 16 characters pass, 5 and 17 don't.
    /// </summary>
    private const int Shortest = 6, Longest = 16;
    private const string TooLong = "6001", TooShort = "6002", Empty = "6004", Blocked = "6008";

    /// <summary>
    /// From a code to the name for the analytics and the key of the player's phrase. Submit uses
    /// four of these codes for mistakes found on the device and looks them up by index, so each of
    /// the four needs an entry here.
    /// </summary>
    private static readonly Dictionary<string, (string Name, string Phrase)> Errors = new()
    {
        [TooLong] = ("Too Long", "customname_error_toolong"),
        [TooShort] = ("Too Short", "customname_error_tooshort"),
        ["6003"] = ("Profanity", "customname_error_profanity"),
        [Empty] = ("Empty Name", "customname_error_empty"),
        ["6005"] = ("Name Taken", "customname_error_taken"),
        ["6006"] = ("Origin Missing", "customname_error_originmissing"),
        ["6007"] = ("Invalid Name", "customname_error_invalidname"),
        [Blocked] = ("Change Blocked", "customname_error_changeblocked"),
    };

    /// <summary>Those in which the server knows rude words.</summary>
    [Authored] private List<string> availableLanguagesForNameChange = null!;

    private EntityStats _entityStats = null!;
    private string inputText = "";
    private bool _freeNameChangeAttempt;
    private int paidCost;

    protected override bool HasDefaultMessage => !Save.FreeNameChangeUsed;

    private static SharedSaveData Save => PlayerSaveState.Instance.Root.SharedSave;

    private static string CurrentName => UserService.Instance.CurrentSession?.PlayerData.name ?? "";

    /// <summary>
    /// An unknown code yields the default pair, whose Name is null, and so ends as an empty text. A
    /// null code is replaced first, because a dictionary takes no null key.
    /// </summary>
    public static string GetErrorFromCode(string? code) => Errors.GetValueOrDefault(code ?? "").Name ?? "";

    public override void Initialize()
    {
        base.Initialize();
        _entityStats = DependencyContainer.Resolve<EntityStats>();
        paidCost = PexilRemoteConfig.Instance.ChangeNamePaidCost;
        // As the server keeps them.
        inputField.Capitals = true;
        OnShown();
    }

    public override void OnShown()
    {
        placeholderText.Text = CurrentName;
        if (Save.NameChangeRevoked)
        {
            SetBlockedState();
            return;
        }
        ResetState();
        base.OnShown();
    }

    /// <summary>
    /// The code is put in lower case before the search, so the authored list has to hold lower-case
    /// codes. A language that isn't listed is sent as "en".
    /// </summary>
    public string GetLanguage() => Translator.CurrentLanguage.ToLowerInvariant() is var code && availableLanguagesForNameChange.Contains(code) ? code : "en";

    protected override void UpdateButtonState()
    {
        saveButtonText.Text = Save.FreeNameChangeUsed
            ? Translator.PhraseVar("customname_paidsave_btn", SpriteTag.HardCurrency + paidCost)
            : Translator.Phrase("customname_freesave_btn");
        saveButton.Interactable = !Save.NameChangeRevoked;
    }

    protected override async Task Submit()
    {
        inputText = inputField.Text;
        // The present name in other capitals counts as no change, so it costs nothing and sends
        // nothing. Empty input is kept out, because CurrentName is empty too without a session,
        // and the dialog would close instead of showing the mistake.
        if (!Save.NameChangeRevoked && inputText.Length > 0 && inputText.Equals(CurrentName, StringComparison.OrdinalIgnoreCase))
        {
            Close();
            return;
        }
        // A revoked right goes before any check of length. Otherwise 0 characters give "6002"'s
        // neighbour "6004", 5 give "6002", 17 give "6001", and null means that the name may go on.
        string? mistake = Save.NameChangeRevoked ? Blocked : inputText.Length switch
        {
            0 => Empty,
            < Shortest => TooShort,
            > Longest => TooLong,
            _ => null,
        };
        // Noted before the request, because UpdateName sets FreeNameChangeUsed and still needs the
        // earlier answer for its report.
        _freeNameChangeAttempt = !Save.FreeNameChangeUsed;
        if (mistake != null)
        {
            UpdateResponseMessage(mistake, Errors[mistake].Phrase);
            if (mistake == Blocked) SetBlockedState();
        }
        else if (!_freeNameChangeAttempt && _entityStats.HardCurrencyAmount < paidCost)
        {
            // A balance equal to the price is enough to get past this. Nothing has been sent yet,
            // so the name has to be submitted again later.
            _screenManager.ShowModal<GetMoreCurrencyModal>(forceToTopOfQueue: false)?.Initialize(_entityStats.HardCurrency!);
            Close();
        }
        else
        {
            await SendRequest(inputText, "client");
        }
    }

    private async Task SendRequest(string customName, string customNameOrigin)
    {
        var request = new HTTPRequest("/user/customname/update", "POST", new Dictionary<string, object?>
        {
            ["customName"] = customName,
            ["customNameOrigin"] = customNameOrigin,
            ["profanityLanguage"] = GetLanguage(),
            ["strict"] = PexilRemoteConfig.Instance.ChangeNameEnableStrictMode,
        });
        CustomNameSettingsUpdate? response = await HTTPClient.SendRequestAsync<CustomNameSettingsUpdate>(request, 3);
        // A refusal goes before the verdict, and the verdict is a text that must read exactly
        // "True"; only then does UpdateName take the price.
        if (response?.resultData is { } refusal) UpdateResponseMessage(refusal.code, refusal.lockey);
        else if (response?.verified == "True") UpdateName();
    }

    private void UpdateName()
    {
        if (_freeNameChangeAttempt) Save.FreeNameChangeUsed = true;
        else _entityStats.RemoveCurrencyAmount(_entityStats.HardCurrencyId!, paidCost, "name_change");
        // The server has the name already.
        UserService.Instance.UserSaver.RequestSave(immediately: true, critical: true).DoNotAwait();
        UserService.Instance.CurrentSession!.PlayerData.name = inputText.ToUpperInvariant();
        if (_screenManager.CurrentScreen == GameScreen.Type.SocialScreen) _screenManager.GetActiveScreen?.Refresh();
        AnalyticsMediator.Report(platform => platform.OnUsernameSaveSuccess(!_freeNameChangeAttempt, inputText));
        Close();
    }

    private void UpdateResponseMessage(string? code, string? phrase)
    {
        SetErrorState();
        responseMessageError.Text = Translator.Phrase(phrase ?? "");
        AnalyticsMediator.Report(platform => platform.OnUsernameSaveError(GetErrorFromCode(code), inputText));
    }

    private void SetBlockedState()
    {
        SetErrorState();
        // Being blocked uses the error state without its icon, so the icon goes off after
        // SetErrorState. Nothing is reported here, since OnShown comes this way too; Submit
        // reports through UpdateResponseMessage.
        iconError?.SetActive(false);
        responseMessageError.Text = Translator.Phrase(Errors[Blocked].Phrase);
    }
}
