using System.Numerics;

namespace Lantern;

/// <summary>Keeps its rectangle inside the part of the screen that nothing covers. Its parent has to fill the screen.</summary>
public sealed class SafeAreaFitter : Component
{
    private (Rect Area, Vector2 Screen) _fitted;

    protected override void OnEnabled() => Fit();

    protected override void OnLateFrame() => Fit();

    private void Fit()
    {
        (Rect area, Vector2 screen) = (App.SafeArea, App.ScreenSize);
        if (_fitted == (area, screen))
            return;
        _fitted = (area, screen);
        Rect.AnchorMin = area.Min / screen;
        Rect.AnchorMax = area.Max / screen;
        Rect.OffsetMin = Rect.OffsetMax = Vector2.Zero;
    }
}
