namespace UI;

/// <summary>How far a colour of a gradient is from the main one, in hue, saturation and value.</summary>
public struct ColorPoint
{
    /// <summary>The hue's distance.</summary>
    public float Color;

    public float Saturation;
    public float Value;
}
