namespace ScrollExtension.Core;

public class ScrollVerticalContent : ScrollExtensionContent
{
    [Authored(Optional = true)]
    private float spacing;

    [Authored(Optional = true)]
    private float topPadding;

    [Authored(Optional = true)]
    private float bottomPadding;

    public override float Spacing { get => spacing; set => spacing = value; }

    public override float FrontPadding { get => topPadding; set => topPadding = value; }

    public override float BackPadding { get => bottomPadding; set => bottomPadding = value; }

    protected override Axis Axis => Axis.Vertical;
}
