namespace Lantern;

/// <summary>What a control shows in place of its picture's own sprite; none keeps that one.</summary>
public sealed class StateSprites
{
    [Authored(Optional = true)]
    public Sprite? Highlighted { get; set; }

    [Authored(Optional = true)]
    public Sprite? Pressed { get; set; }

    [Authored(Optional = true)]
    public Sprite? Selected { get; set; }

    [Authored(Optional = true)]
    public Sprite? Disabled { get; set; }

    public Sprite? this[ControlState state] => state switch
    {
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => null,
    };
}
