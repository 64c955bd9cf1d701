namespace UI;

/// <summary>Shows one background while another picture has its usual colour, and a coloured one while it has any other.</summary>
public class ActiveBackgroundDynamic : Component
{
    [Authored(Optional = true)]
    private Color _defaultColor = Color.White;

    /// <summary>The picture whose colour counts.</summary>
    [Authored]
    private Picture _defaultBackgroundTarget = null!;

    [Authored(Optional = true)]
    private Picture[] _backgroundImages = [];

    [Authored]
    private SceneObject _dynamicBackgroundRoot = null!;

    [Authored(Optional = true)]
    private Picture[] _dynamicBackgrondImages = [];

    private Color _lastColor;

    protected override void OnCreated() => ShowDynamic(false);

    protected override void OnFrame()
    {
        Color color = _defaultBackgroundTarget.Color;
        if (color.IsCloseTo(_lastColor)) return;
        _lastColor = color;
        bool isDynamic = !color.IsCloseTo(_defaultColor);
        ShowDynamic(isDynamic);
        if (!isDynamic) return;
        foreach (Picture image in _dynamicBackgrondImages) image.Color = color;
    }

    private void ShowDynamic(bool on)
    {
        foreach (Picture image in _backgroundImages) image.Enabled = !on;
        _dynamicBackgroundRoot.SetActive(on);
    }
}
