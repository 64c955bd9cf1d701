namespace UI;

/// <summary>Tells others what the pointer does to its object.</summary>
public class ScrollEvents : Component, IDragReady, IDragBegin, IDrag, IDragEnd, IScroll
{
    public event Action<PointerInfo>? OnDragEvent;

    public event Action<PointerInfo>? OnEndDragEvent;

    public event Action<PointerInfo>? OnBeginDragEvent;

    public event Action<PointerInfo>? OnScrollEvent;

    public event Action<PointerInfo>? OnInitializePotentialDragEvent;

    public void OnDragReady(PointerInfo pointer) => OnInitializePotentialDragEvent?.Invoke(pointer);

    public void OnDragBegin(PointerInfo pointer) => OnBeginDragEvent?.Invoke(pointer);

    public void OnDrag(PointerInfo pointer) => OnDragEvent?.Invoke(pointer);

    public void OnDragEnd(PointerInfo pointer) => OnEndDragEvent?.Invoke(pointer);

    public void OnScroll(PointerInfo pointer) => OnScrollEvent?.Invoke(pointer);
}
