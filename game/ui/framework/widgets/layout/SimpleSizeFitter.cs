namespace UI;

/// <summary>Gives a rectangle one size while some object is active, and another while it isn't.</summary>
public class SimpleSizeFitter : Component
{
    [Authored(Optional = true)]
    private Mode mode;

    [Authored(Optional = true)]
    private ScaleMode scaleMode;

    [Authored(Optional = true)]
    private UpdateMode updateMode;

    [Authored]
    private LayoutRect targetTransform = null!;

    [Authored]
    private SceneObject objectActiveTarget = null!;

    [Authored(Optional = true)]
    private float activeWidth;

    [Authored(Optional = true)]
    private float deactiveWidth;

    [Authored(Optional = true)]
    private float activeHeight;

    [Authored(Optional = true)]
    private float deactiveHeight;

    public enum Mode
    {
        ObjectActive = 0,
    }

    public enum ScaleMode
    {
        Vertical = 0,
        Horizontal = 1,
        Both = 2,
    }

    public enum UpdateMode
    {
        OnStart = 0,
        EachFrame = 1,
        LateInEachFrame = 2,
    }

    protected override void OnStarted() => Refresh();

    protected override void OnFrame()
    {
        if (updateMode == UpdateMode.EachFrame) Refresh();
    }

    protected override void OnLateFrame()
    {
        if (updateMode == UpdateMode.LateInEachFrame) Refresh();
    }

    private void Refresh()
    {
        if (mode != Mode.ObjectActive)
        {
            Debug.LogException(new ArgumentOutOfRangeException(nameof(mode), mode, "Illegal scaling mode"));
            Enabled = false;
            return;
        }
        bool isActive = objectActiveTarget.ActiveInTree;
        if (scaleMode != ScaleMode.Vertical) targetTransform.SetWidth(isActive ? activeWidth : deactiveWidth);
        if (scaleMode != ScaleMode.Horizontal) targetTransform.SetHeight(isActive ? activeHeight : deactiveHeight);
    }
}
