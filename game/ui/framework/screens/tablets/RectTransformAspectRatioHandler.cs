using Vuxo.ManagerHandlerContract;

namespace Features.TabletScreenSupport.Handlers;

/// <summary>Also moves some elements to where they belong on screens of that shape.</summary>
public class RectTransformAspectRatioHandler : AspectRatioHandler
{
    /// <summary>What a tablet shows when the player prefers the phone's layout.</summary>
    private const string Classic = "TabletAndFoldClassic";

    [Authored]
    private List<LayoutRect?> TargetTransforms = null!;

    [Authored]
    private List<RectTransformSettings> RectTransformSettings = null!;

    public override void ApplySettings(AspectRatioSettings settings)
    {
        base.ApplySettings(settings);
        Choose(settings.SettingsName)?.Apply(TargetTransforms);
    }

    /// <summary>For authors: takes the places that the elements have now into every entry.</summary>
    public void CaptureAll()
    {
        foreach (RectTransformSettings places in RectTransformSettings) places.Capture(TargetTransforms);
    }

    private RectTransformSettings? Choose(string settingsName)
    {
        bool isTablet = ManagerContract<AspectRatioManager, AspectRatioHandler>.GetManager() is { } manager && manager.IsOnTabletOrFoldPhones();
        if (isTablet && AspectRatioManager.IsClassic) return RectTransformSettings.Find(places => places.SettingsName == Classic);
        return RectTransformSettings.Find(places => places.SettingsName == settingsName) ?? RectTransformSettings.FirstOrDefault();
    }
}
