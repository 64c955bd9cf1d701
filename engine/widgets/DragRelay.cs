namespace Lantern;

/// <summary>Hands a drag that a receiver doesn't want to the next one above it.</summary>
internal struct DragRelay
{
    private SceneObject? _above;

    public static void Ready(Component from, PointerInfo pointer) =>
        PointerInput.Tell<IDragReady>(Above<IDragReady>(from), pointer, static (receiver, info) => receiver.OnDragReady(info));

    /// <summary>False when there is no one above who can be dragged.</summary>
    public bool Begin(Component from, PointerInfo pointer)
    {
        _above = Above<IDrag>(from);
        PointerInput.Tell<IDragBegin>(_above, pointer, static (receiver, info) => receiver.OnDragBegin(info));
        return _above != null;
    }

    /// <summary>False when the drag wasn't handed on.</summary>
    public readonly bool Drag(PointerInfo pointer)
    {
        PointerInput.Tell<IDrag>(_above, pointer, static (receiver, info) => receiver.OnDrag(info));
        return _above != null;
    }

    public void End(PointerInfo pointer)
    {
        SceneObject? above = _above;
        _above = null;
        PointerInput.Tell<IDragEnd>(above, pointer, static (receiver, info) => receiver.OnDragEnd(info));
    }

    private static SceneObject? Above<T>(Component from) where T : class => PointerInput.FindReceiver<T>(from.Node.Parent?.Object);
}
