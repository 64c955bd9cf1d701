using Localization;

namespace UI.Modals;

/// <summary>Says that the server can't be reached, until a retry succeeds.</summary>
public class NetworkErrorModal
{
    private Func<Task<bool>>? retry;

    public string Message { get; private set; } = "";

    public void Initialize(Func<Task<bool>> retryAction, string messageOverride)
    {
        retry = retryAction;
        Message = Translator.Phrase(messageOverride);
    }

    /// <summary>True when the dialog can close.</summary>
    public async Task<bool> OnRetryButton() => retry != null && await retry();
}
