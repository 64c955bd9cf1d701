using System.Numerics;
using ScrollExtension.Core;

namespace ScrollExtension.Modules;

/// <summary>Lets a recycling list that comes to rest stand with a whole row in its place.</summary>
public class SimpleSnapModule : Component, IDragBegin, IDragEnd
{
    [Authored(Optional = true)]
    private ScrollRectExtension.Alignment snapAlignment;

    /// <summary>Faster than this, in units a second, the list is left alone.</summary>
    [Authored(Optional = true)]
    private float velocityThreshold = 100;

    /// <summary>The part of the remaining way that is gone each frame.</summary>
    [Authored(Optional = true)]
    private float timeLerp = 0.2f;

    private ScrollRectExtension _list = null!;
    private int _selectedIndex = -1;
    private Vector2 _previousPosition;
    private bool _drag;

    public void OnDragBegin(PointerInfo pointer) => _drag = true;

    public void OnDragEnd(PointerInfo pointer) => _drag = false;

    protected override void OnCreated() => _list = Get<ScrollRectExtension>()!;

    protected override void OnFrame()
    {
        if (_drag)
        {
            _selectedIndex = -1;
            return;
        }
        Vector2 position = _list.ScrollRect.Content.AnchoredPosition, way = position - _previousPosition;
        _previousPosition = position;
        float speed = GameTime.Delta > 0 ? MathF.Abs(_list.Vertical ? way.Y : way.X) / GameTime.Delta : 0;
        int index = _list.GetActiveIndex(snapAlignment);
        if (index < 0 || index == _selectedIndex || speed > velocityThreshold) return;
        float target = _list.GetCellPosition(index, snapAlignment);
        _list.ScrollPosition = float.Lerp(_list.ScrollPosition, target, Math.Clamp(timeLerp, 0, 1));
        // Its own push isn't speed.
        _previousPosition = _list.ScrollRect.Content.AnchoredPosition;
        if (speed == 0 && MathF.Abs(_list.ScrollPosition - target) < 1) _selectedIndex = index;
    }
}
