namespace Quarn.Tools;

/// <summary>Outside its contexts it is dimmed by the <see cref="Fader"/> of its object, and can't be used.</summary>
public class CanvasGroupContextReceiver : ContextReceiver
{
    protected override void Toggle(bool active)
    {
        Fader group = Get<Fader>()!;
        (group.Alpha, group.Interactable) = (active ? 1 : 0.5f, active);
    }
}
