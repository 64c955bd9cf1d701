namespace UI;

/// <summary>A scroll view whose drags and wheel move another one, if it is set.</summary>
public class ScrollRectProxy : ScrollView
{
    [Authored(Optional = true)]
    public ScrollView? parentScrollRect;

    public override void OnDragBegin(PointerInfo pointer)
    {
        if (parentScrollRect.Exists()) parentScrollRect.OnDragBegin(pointer);
        else base.OnDragBegin(pointer);
    }

    public override void OnDrag(PointerInfo pointer)
    {
        if (parentScrollRect.Exists()) parentScrollRect.OnDrag(pointer);
        else base.OnDrag(pointer);
    }

    public override void OnScroll(PointerInfo pointer)
    {
        if (parentScrollRect.Exists()) parentScrollRect.OnScroll(pointer);
        else base.OnScroll(pointer);
    }

    public override void OnDragEnd(PointerInfo pointer)
    {
        if (parentScrollRect.Exists()) parentScrollRect.OnDragEnd(pointer);
        else base.OnDragEnd(pointer);
    }
}
