using System.Numerics;

namespace Lantern;

public enum ScrollMovement
{
    Unrestricted,

    /// <summary>Can be pulled beyond the ends, and comes back.</summary>
    Elastic,
    Clamped,
}

/// <summary>
/// Shows a part of a larger content, which the player moves by dragging or with the wheel. The content lies directly in the
/// viewport. A drag along an axis that the view doesn't scroll goes to the receiver above it.
/// </summary>
public class ScrollView : Component, IDragReady, IDragBegin, IDrag, IDragEnd, IScroll
{
    /// <summary>Canvas units that the content moves for one notch of the wheel.</summary>
    private const float WheelStep = 120;

    /// <summary>Slower than this, in units a second, is standing still.</summary>
    private const float LeastSpeed = 1;

    /// <summary>The share of its speed that content which was let go keeps each second.</summary>
    private const float SpeedKept = 0.135f;

    private DragRelay _relay;
    private bool _isDragged;
    private Vector2 _grabbedAt, _contentAtGrab, _velocity;
    private (Vector2 Place, Vector2 Content, Vector2 View) _shown;

    // The content is drawn on whole pixels, but moves by parts of them.
    private Vector2 _place, _placeOnPixels;

    [Authored]
    public LayoutRect Content { get; set; } = null!;

    /// <summary>The window that the content is seen through; the view's own rectangle if it isn't set.</summary>
    [Authored(Optional = true)]
    public LayoutRect Viewport
    {
        get => field ?? Rect;
        set;
    }

    public bool Horizontal { get; set; } = true;
    public bool Vertical { get; set; } = true;
    public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;

    /// <summary>The seconds in which pulled content comes back, about.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>Called with the normalized position in each frame in which content or viewport moved or changed size.</summary>
    public Signal<Vector2> Changed { get; } = new();

    /// <summary>How fast the content moves, in units a second.</summary>
    public Vector2 Velocity
    {
        get => _velocity;
        set => _velocity = value;
    }

    public bool IsDragged => _isDragged;

    /// <summary>What is shown: (0, 0) is the content's lower left end, (1, 1) the upper right one.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set
        {
            HorizontalPosition = value.X;
            VerticalPosition = value.Y;
        }
    }

    public float HorizontalPosition
    {
        get => GetPosition(0);
        set => SetPosition(0, value);
    }

    public float VerticalPosition
    {
        get => GetPosition(1);
        set => SetPosition(1, value);
    }

    /// <summary>Where the content would be without pixels, as an anchored position.</summary>
    private Vector2 Place => Content.AnchoredPosition == _placeOnPixels ? _place : Content.AnchoredPosition;

    /// <summary>The content's rectangle as the viewport sees it.</summary>
    private Rect ContentArea
    {
        get
        {
            Rect area = Content.Rect;
            Vector3 place = Content.LocalPosition, scale = Content.LocalScale;
            Vector2 exact = Place - Content.AnchoredPosition + new Vector2(place.X, place.Y);
            return new Rect(exact.X + area.X * scale.X, exact.Y + area.Y * scale.Y, area.Width * scale.X, area.Height * scale.Y);
        }
    }

    /// <summary>Ends all movement where it is.</summary>
    public void StopMovement() => _velocity = Vector2.Zero;

    public virtual void OnDragReady(PointerInfo pointer)
    {
        StopMovement();
        DragRelay.Ready(this, pointer);
    }

    public virtual void OnDragBegin(PointerInfo pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        bool isAcross = way.X > way.Y ? !Horizontal : !Vertical;
        if (isAcross && _relay.Begin(this, pointer))
            return;
        _isDragged = true;
        _grabbedAt = ToViewport(pointer);
        _contentAtGrab = Place;
    }

    public virtual void OnDrag(PointerInfo pointer)
    {
        if (_relay.Drag(pointer) || !_isDragged)
            return;
        Vector2 move = _contentAtGrab + ToViewport(pointer) - _grabbedAt - Place;
        Vector2 beyond = FindWayBack(move);
        move += beyond;
        if (Movement == ScrollMovement.Elastic)
        {
            Vector2 view = Viewport.Size;
            move -= new Vector2(Stretch(beyond.X, view.X), Stretch(beyond.Y, view.Y));
        }
        MoveContent(move);
    }

    public virtual void OnDragEnd(PointerInfo pointer)
    {
        _isDragged = false;
        _relay.End(pointer);
    }

    public virtual void OnScroll(PointerInfo pointer)
    {
        Vector2 move = -pointer.Wheel * WheelStep;
        if (!Vertical)
            move = new Vector2(move.X == 0 ? -move.Y : move.X, 0);
        StopMovement();
        MoveContent(move + FindWayBack(move));
    }

    protected override void OnEnabled() => _shown = default;

    protected override void OnDisabled()
    {
        _isDragged = false;
        StopMovement();
    }

    protected override void OnLateFrame()
    {
        float seconds = GameTime.UnscaledDelta;
        if (_isDragged)
            FollowHand(seconds);
        else
            Roll(seconds);
        (Vector2, Vector2, Vector2) shown = (Place, ContentArea.Size, Viewport.Size);
        if (shown == _shown)
            return;
        _shown = shown;
        Changed.Invoke(NormalizedPosition);
    }

    /// <summary>Takes on the speed of the hand, so that the content flies on with it.</summary>
    private void FollowHand(float seconds)
    {
        if (seconds <= 0)
            return;
        Vector2 speed = (Place - _shown.Place) / seconds;
        _velocity = Vector2.Lerp(_velocity, speed, Math.Min(1, seconds * 10));
    }

    /// <summary>Lets the content go on and come back from beyond its ends.</summary>
    private void Roll(float seconds)
    {
        Vector2 back = FindWayBack(Vector2.Zero);
        if (back == Vector2.Zero && _velocity == Vector2.Zero || seconds <= 0)
            return;
        Vector2 move = Vector2.Zero;
        for (int axis = 0; axis < 2; axis++)
        {
            float speed = _velocity[axis];
            if (Movement == ScrollMovement.Elastic && back[axis] != 0)
                (move[axis], speed) = Spring(back[axis], speed, seconds);
            else
                move[axis] = (speed *= MathF.Pow(SpeedKept, seconds)) * seconds;
            _velocity[axis] = MathF.Abs(speed) < LeastSpeed ? 0 : speed;
        }
        if (Movement == ScrollMovement.Clamped)
            move += FindWayBack(move);
        MoveContent(move);
    }

    /// <summary>A critically damped spring: it comes to rest at the end without swinging.</summary>
    private (float Move, float Speed) Spring(float way, float speed, float seconds)
    {
        float pull = 2 / MathF.Max(0.0001f, Elasticity), fading = MathF.Exp(-pull * seconds);
        float push = (speed - pull * way) * seconds;
        float left = (way - push) * fading;
        speed = (speed - pull * (speed - pull * way) * seconds) * fading;
        return MathF.Abs(left) < 0.1f ? (way, 0) : (way - left, speed);
    }

    /// <summary>The farther content is pulled, the harder it goes: never farther than the view is long.</summary>
    private static float Stretch(float beyond, float view) =>
        view <= 0 ? 0 : (1 - 1 / (MathF.Abs(beyond) * 0.55f / view + 1)) * view * MathF.Sign(beyond);

    /// <summary>How far the content, moved so, is from covering the viewport again.</summary>
    private Vector2 FindWayBack(Vector2 move) => Movement == ScrollMovement.Unrestricted ? Vector2.Zero
        : new Vector2(Horizontal ? FindWayBack(0, move.X) : 0, Vertical ? FindWayBack(1, move.Y) : 0);

    private float FindWayBack(int axis, float move)
    {
        Rect content = ContentArea, view = Viewport.Rect;
        float min = content.Min[axis] + move, size = content.Size[axis];
        // Content that fits in hangs at the side of its pivot.
        float pivot = Content.Pivot[axis];
        float way = size <= view.Size[axis] ? view.Min[axis] - min + pivot * (view.Size[axis] - size)
            : min > view.Min[axis] ? view.Min[axis] - min
            : Math.Max(0, view.Max[axis] - min - size);
        return MathF.Abs(way) < 0.01f ? 0 : way;
    }

    private void MoveContent(Vector2 move) => MoveTo(Place + new Vector2(Horizontal ? move.X : 0, Vertical ? move.Y : 0));

    private void MoveTo(Vector2 place)
    {
        if (place == Place)
            return;
        _place = place;
        Content.AnchoredPosition = place;
        Canvas.SnapToPixels(Content);
        _placeOnPixels = Content.AnchoredPosition;
    }

    private float GetPosition(int axis)
    {
        Rect content = ContentArea, view = Viewport.Rect;
        float hidden = content.Size[axis] - view.Size[axis];
        return hidden > 0 ? (view.Min[axis] - content.Min[axis]) / hidden : Content.Pivot[axis];
    }

    private void SetPosition(int axis, float position)
    {
        Rect content = ContentArea, view = Viewport.Rect;
        float hidden = content.Size[axis] - view.Size[axis];
        float move = view.Min[axis] - position * hidden - content.Min[axis];
        if (MathF.Abs(move) < 0.01f)
            return;
        Vector2 place = Place;
        place[axis] += move;
        MoveTo(place);
        _velocity[axis] = 0;
    }

    private Vector2 ToViewport(PointerInfo pointer)
    {
        Vector3 point = Viewport.InverseTransformPoint(pointer.WorldPosition);
        return new Vector2(point.X, point.Y);
    }
}
