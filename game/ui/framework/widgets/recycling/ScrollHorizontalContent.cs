namespace ScrollExtension.Core;

public class ScrollHorizontalContent : ScrollExtensionContent
{
    [Authored(Optional = true)]
    private float spacing;

    [Authored(Optional = true)]
    private float leftPadding;

    [Authored(Optional = true)]
    private float rightPadding;

    public override float Spacing { get => spacing; set => spacing = value; }

    public override float FrontPadding { get => leftPadding; set => leftPadding = value; }

    public override float BackPadding { get => rightPadding; set => rightPadding = value; }

    protected override Axis Axis => Axis.Horizontal;
}
