namespace Veltrane;

/// <summary>A modifier has changed its level, so what it modifies must be worked out anew.</summary>
public class ModifierIndexChangedEvent : ModifierEvent
{
    public override Type[] dispatchAs => DispatchAs<ModifierIndexChangedEvent>.Own;

    public int previousIndex { get; set; }

    public int newIndex { get; set; }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        previousIndex = 0;
        newIndex = 0;
    }
}
