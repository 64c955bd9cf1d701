using Core.Loading;
using UI.NativeDialogs;

/// <summary>Asks the player to try again later. Trying again starts the game anew.</summary>
public class ServerMaintenanceScreen : Component
{
    private NativeDialog? _currentDialog;

    protected override void OnEnabled()
    {
        if (_currentDialog is not null) return;
        _currentDialog = ServerMaintenanceNativeDialog.Create();
        _currentDialog.Answered += _ => Scenes.Load(LoadingManager.SceneName);
        _currentDialog.Show();
    }
}
