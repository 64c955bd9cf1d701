/*
 * Adapts the settings dialog to the kind of screen each time the settings are applied: the layout
 * switch appears only on tablets and foldables, and the container is scaled there when the classic
 * layout is chosen.
 */
using Vuxo.ManagerHandlerContract;

namespace Features.TabletScreenSupport;

/// <summary>Offers the phone's layout only where there is another, and can give the settings another size in it.</summary>
public class SettingsModalAspectRatioHandler : AspectRatioHandler
{
    [Authored] private double scaleValue;
    [Authored] private Node settingsModalContainer = null!;
    [Authored] private SceneObject displayBlock = null!;

    public override void ApplySettings(AspectRatioSettings settings)
    {
        if (ManagerContract<AspectRatioManager, AspectRatioHandler>.GetManager() is not { } manager)
        {
            Debug.LogError("SettingsModalAspectRatioHandler: AspectRatioManager is not registered.");
            return;
        }
        bool isTablet = manager.IsOnTabletOrFoldPhones();
        displayBlock.SetActive(isTablet);
        // With a scaleValue of 0.8, a tablet in classic layout gets 0.8; a tablet in its own
        // layout and a phone get 1.
        float scale = isTablet && AspectRatioManager.IsClassic ? (float)scaleValue : 1;
        settingsModalContainer.LocalScale = new(scale, scale, 1);
    }
}
