namespace Features.TabletScreenSupport;

/// <summary>Other settings for the one handler that stands beside it.</summary>
public class AspectRatioSettingsOverride : Component
{
    [Authored]
    private List<AspectRatioSettings> AspectRatioSettings = null!;

    /// <summary>The first that covers the shape, or null.</summary>
    public AspectRatioSettings? GetSettingsForCurrentAspectRatio(float aspectRatio) =>
        AspectRatioSettings.Find(settings => settings.Covers(aspectRatio));
}
