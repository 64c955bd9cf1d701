namespace Features.GamePass;

/// <summary>Makes a list that scrolls as high as what is in it, up to a limit.</summary>
public class HeightOfContent : Component
{
    [Authored]
    private LayoutRect _content = null!;
    [Authored]
    private float _maxHeight;

    protected override void OnLateFrame()
    {
        // What has just come up has its size before it is first drawn.
        Layout.Update();
        float height = Math.Min(_content.Height * _content.LocalScale.Y, _maxHeight);
        if (height != Rect.Height) Rect.SetSize(Axis.Vertical, height);
    }
}
