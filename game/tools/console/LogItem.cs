namespace MobileConsole;

/// <summary>A row of the console: a tap folds it out or in, a long press copies it.</summary>
public class LogItem : Button
{
    private const float FoldedHeight = 102, FoldedOutMargin = 10;
    private const double CopyAfterSeconds = 1;

    [Authored]
    public LayoutElement Layout = null!;

    [Authored]
    private Label _messageDisplay = null!;

    [Authored]
    private Picture _background = null!;

    private bool _isFoldedOut;
    private double _downTime;

    public void Initialize(string logString, string stackTrace, Color backgroundColor)
    {
        Clicked.Add(ToggleFoldout);
        _messageDisplay.Text = $"{logString}\n\nSTACK TRACE:\n{stackTrace}";
        _background.Color = backgroundColor;
    }

    public void ToggleFoldout()
    {
        _isFoldedOut = !_isFoldedOut;
        Layout.PreferredHeight = _isFoldedOut ? _messageDisplay.PreferredHeight + FoldedOutMargin : FoldedHeight;
    }

    public void SelfDestruct()
    {
        // Out of the list's layout at once, though it is only destroyed at the frame's end.
        Object.SetActive(false);
        Object.Destroy();
    }

    public override void OnPointerDown(PointerInfo pointer)
    {
        base.OnPointerDown(pointer);
        _downTime = GameTime.NowPrecise;
    }

    public override void OnPointerUp(PointerInfo pointer)
    {
        base.OnPointerUp(pointer);
        if (GameTime.NowPrecise - _downTime >= CopyAfterSeconds) App.Clipboard = _messageDisplay.Text;
    }
}
