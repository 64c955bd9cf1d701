using Vuxo.ManagerHandlerContract;

namespace Features.TabletScreenSupport;

/// <summary>Shrinks the settings on a tablet that keeps the phone's layout, where they would be too high.</summary>
public class SettingsModalAspectRatioHandler : AspectRatioHandler
{
    [Authored] private double scaleValue;
    [Authored] private Node settingsModalContainer = null!;

    public override void ApplySettings(AspectRatioSettings settings)
    {
        if (ManagerContract<AspectRatioManager, AspectRatioHandler>.GetManager() is not { } manager)
        {
            Debug.LogError("SettingsModalAspectRatioHandler: AspectRatioManager is not registered.");
            return;
        }
        float scale = manager.IsOnTabletOrFoldPhones() && AspectRatioManager.IsClassic ? (float)scaleValue : 1;
        settingsModalContainer.LocalScale = new(scale, scale, 1);
    }
}
