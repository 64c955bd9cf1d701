namespace Lantern;

// A component that implements one of these is told when the pointer does that to its object, or to something below it
// that has no receiver of its own.

public interface IPointerDown
{
    void OnPointerDown(PointerInfo pointer);
}

/// <summary>Told to whom the pointer pressed, wherever it is let go, and also when a drag begins or the press is cancelled.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerInfo pointer);
}

/// <summary>Pressed and let go on the same receiver, without a drag between.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerInfo pointer);
}

/// <summary>The pressed pointer came over the receiver. A pointer that isn't pressed is over nothing, as on a touch screen.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerInfo pointer);
}

public interface IPointerExit
{
    void OnPointerExit(PointerInfo pointer);
}

/// <summary>Pressed on something that can be dragged: perhaps a drag follows.</summary>
public interface IDragReady
{
    void OnDragReady(PointerInfo pointer);
}

public interface IDragBegin
{
    void OnDragBegin(PointerInfo pointer);
}

/// <summary>Who wants the other notices of a drag must have this one.</summary>
public interface IDrag
{
    void OnDrag(PointerInfo pointer);
}

public interface IDragEnd
{
    void OnDragEnd(PointerInfo pointer);
}

public interface IScroll
{
    void OnScroll(PointerInfo pointer);
}

/// <summary>Takes the keyboard while it is selected: by a press on it, until the next press elsewhere, or by code.</summary>
public interface ISelectable
{
    void OnSelected();

    void OnDeselected();
}
