using UI;
using Services.Notifications;
using Veltrane;

namespace Core;

/// <summary>What the main scene brings along, so that it needn't be loaded.</summary>
public class BakedData : Component
{
    [Authored]
    public ColorTheme DefaultColorTheme = null!;

    [Authored]
    public VisualDataDatabase VisualData = null!;

    [Authored]
    public ZuvirevizurozaSettings ZuvirevizurozaSettings = null!;

    /// <summary>Stands in for the preview of an event that hasn't been loaded.</summary>
    [Authored]
    public EventPreviewVisualDataAsset DefaultPreview = null!;

    [Authored]
    public EventProTips EventProTips = null!;

    /// <summary>Null until the scene has made it.</summary>
    public static BakedData? Instance => ProcessState.Of<State>().Instance;

    protected override void OnCreated() => ProcessState.Of<State>().Instance = this;

    private sealed class State
    {
        public BakedData? Instance;
    }
}
