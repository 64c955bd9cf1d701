/// <summary>A button that can change its sprite beside its other transition, such as a tint.</summary>
public class ExtendedButton : Button
{
    [Authored(Optional = true)]
    private bool useSpriteSwapExtra;

    [Authored(Optional = true)]
    private StateSprites spriteStateExtra = new();

    protected override void OnStateChanged(ControlState state, bool instant)
    {
        base.OnStateChanged(state, instant);
        if (useSpriteSwapExtra && Transition != ControlTransition.SpriteSwap && TargetGraphic is Picture picture)
            picture.OverrideSprite = spriteStateExtra[state];
    }
}
