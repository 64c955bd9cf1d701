namespace Lantern;

/// <summary>The tint of a control in each state.</summary>
public sealed class StateColors
{
    public Color Normal { get; set; } = Color.White;
    public Color Highlighted { get; set; } = Color.White;
    public Color Pressed { get; set; } = new(0.8f, 0.8f, 0.8f);
    public Color Selected { get; set; } = Color.White;
    public Color Disabled { get; set; } = new(0.75f, 0.75f, 0.75f, 0.6f);

    /// <summary>How long a change takes.</summary>
    public float FadeSeconds { get; set; } = 0.08f;

    public Color this[ControlState state] => state switch
    {
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => Normal,
    };
}
