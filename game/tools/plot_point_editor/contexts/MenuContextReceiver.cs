using System.Numerics;

namespace Quarn.Tools;

/// <summary>Opens next to the rectangle that it belongs to.</summary>
public class MenuContextReceiver : ContextReceiver
{
    private const float MARGIN = 5;

    [Authored(Optional = true)]
    private VerticalMenuDirection _verticalDirection;

    [Authored(Optional = true)]
    private HorizontalMenuDirection _horizontalDirection;

    [Authored]
    private LayoutRect _parent = null!;

    public enum VerticalMenuDirection
    {
        Up = 0,
        Down = 1,
    }

    public enum HorizontalMenuDirection
    {
        Left = 0,
        Right = 1,
    }

    protected override void Toggle(bool active)
    {
        base.Toggle(active);
        if (!active) return;
        Rect around = _parent.Rect.Expand(MARGIN);
        bool growsLeft = _horizontalDirection == HorizontalMenuDirection.Left, growsUp = _verticalDirection == VerticalMenuDirection.Up;
        Rect.Pivot = new Vector2(growsLeft ? 1 : 0, growsUp ? 0 : 1);
        Node.Position = _parent.TransformPoint(new Vector3(growsLeft ? around.XMax : around.XMin, growsUp ? around.YMax : around.YMin, 0));
    }
}
