using System.Numerics;

namespace Features.TabletScreenSupport;

/// <summary>How canvases are scaled on screens of a certain shape. The shape is the height divided by the width.</summary>
public class AspectRatioSettings
{
    public const string Default = "Default";
    public const string Tablets = "Tablets";
    public const string FoldPhones = "FoldPhones";

    public string SettingsName = "";

    // Both ends count.
    public float AspectRatioMin;
    public float AspectRatioMax;

    /// <summary>0 keeps the target's width, 1 its height. Without a number, all of the target stays in view.</summary>
    public float? TargetMatchWidthOrHeight;

    public Vector2 TargetResolution = CanvasScaler.DefaultReferenceSize;

    /// <summary>The shape for which these were last chosen.</summary>
    public float CurrentAspectRatio { get; set; }

    public bool Covers(float aspectRatio) => aspectRatio >= AspectRatioMin && aspectRatio <= AspectRatioMax;
}
