namespace UI;

/// <summary>Invisible itself: whoever colours it colours a whole gradient, each of whose colours keeps its distance from the main one.</summary>
public class ImageColorToGradient : Picture
{
    /// <summary>Says where the colours lie and how transparent they are.</summary>
    [Authored]
    private Gradient _gradientBase = null!;

    /// <summary>One for each colour of the base.</summary>
    [Authored(Optional = true)]
    private ColorPoint[] _colorPoints = [];

    /// <summary>What shows the gradient.</summary>
    [Authored(Optional = true)]
    private Graphic? _gradient;

    [Authored(Optional = true)]
    private bool _replicateColor;

    /// <summary>These get the plain colour as well.</summary>
    [Authored(Optional = true)]
    private Picture[] _ImagesToReplicate = [];

    public override Color Color
    {
        get => base.Color;
        set
        {
            base.Color = value;
            UpdateColor();
        }
    }

    public void UpdateColor()
    {
        if (_gradient is null) return;
        (float hue, float saturation, float value) = Color.ToHsv();
        var colors = new List<Gradient.ColorKey>();
        foreach (Gradient.ColorKey key in _gradientBase.ColorKeys)
        {
            ColorPoint point = colors.Count < _colorPoints.Length ? _colorPoints[colors.Count] : default;
            colors.Add(key with { Color = Color.FromHsv(hue + point.Color, saturation + point.Saturation, value + point.Value) });
        }
        _gradient.Gradient = new Gradient(colors, _gradientBase.AlphaKeys);
        if (!_replicateColor) return;
        foreach (Picture image in _ImagesToReplicate) image.Color = Color;
    }

    protected override void OnCreated() => UpdateColor();

    protected override void Draw(Painter painter)
    {
    }
}
