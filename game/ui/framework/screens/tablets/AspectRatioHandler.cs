/*
 * Registers itself with the manager contract when created and leaves it when destroyed. Settings
 * arrive through ApplySettings, perhaps already during registration. An override component on the
 * same object wins if one of its entries covers the shape; otherwise the manager's settings reach
 * the canvas scaler.
 */
using Vuxo.ManagerHandlerContract;

namespace Features.TabletScreenSupport;

/// <summary>Scales the canvas that it stands on to the screen's shape.</summary>
public class AspectRatioHandler : Component, IHandler<AspectRatioSettings>
{
    protected CanvasScaler? _canvasScaler;
    protected AspectRatioSettingsOverride? _override;

    public virtual void ApplySettings(AspectRatioSettings settings) =>
        Apply(_override?.GetSettingsForCurrentAspectRatio(settings.CurrentAspectRatio) ?? settings);

    protected void OnAwake()
    {
        _canvasScaler = Get<CanvasScaler>();
        _override = Get<AspectRatioSettingsOverride>();
    }

    protected override void OnCreated()
    {
        // Must come before registering, which can apply settings at once and needs both
        // components.
        OnAwake();
        ManagerContract<AspectRatioManager, AspectRatioHandler>.RegisterHandler(this);
    }

    protected override void OnDestroyed() => ManagerContract<AspectRatioManager, AspectRatioHandler>.UnregisterHandler(this);

    private void Apply(AspectRatioSettings settings)
    {
        // Without a scaler the settings are dropped with a warning.
        if (_canvasScaler is null)
        {
            Debug.LogWarning($"There is no canvas scaler on {Object.Name}");
            return;
        }
        _canvasScaler.ReferenceSize = settings.TargetResolution;
        _canvasScaler.Match = settings.TargetMatchWidthOrHeight;
    }
}
