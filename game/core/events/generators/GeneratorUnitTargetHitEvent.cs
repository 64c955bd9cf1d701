namespace Veltrane;

/// <summary>A generator has reached a unit target, which changes what it pays.</summary>
public class GeneratorUnitTargetHitEvent : ModifierIndexChangedEvent
{
    private static readonly Type[] _typesToDispatchAs = [typeof(GeneratorUnitTargetHitEvent), typeof(ModifierIndexChangedEvent)];

    public override Type[] dispatchAs => _typesToDispatchAs;

    public IGenerator generator { get; set; } = null!;

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        generator = null!;
    }
}
