using Core.Loading;
using UI.NativeDialogs;

namespace Core;

// What the player sees when a start or an ascension fails.
public partial class PexilLoader
{
    private NativeDialog? _loadingErrorDialog;

    /// <summary>For the caller to throw the failure on afterwards.</summary>
    private void HandleLoadingException(Exception exception)
    {
        Debug.LogException(exception);
        PromptLoadingErrorDialog("default", exception);
    }

    /// <summary>Closing the dialog starts the application anew. There is only one at a time.</summary>
    private void PromptLoadingErrorDialog(string prefix, Exception exception)
    {
        if (_loadingErrorDialog is not null) return;
        _loadingErrorDialog = LoadingErrorNativeDialog.Create($"[{prefix}]:{exception.Message}");
        _loadingErrorDialog.Closed += () =>
        {
            _loadingErrorDialog = null;
            Scenes.Load(LoadingManager.SceneName);
        };
        _loadingErrorDialog.Show();
    }
}
