namespace Veltrane;

/// <summary>Switches a boost on or off. Whatever it modifies hears of it as a change of its modifier.</summary>
public class ToggleBoostAction : ModifierIndexChangedEvent, IAction
{
    private static readonly Type[] _typesToDispatchAs = [typeof(ToggleBoostAction), typeof(ModifierIndexChangedEvent)];

    public override Type[] dispatchAs => _typesToDispatchAs;

    public IBoost boost { get; private set; } = null!;
    public bool active { get; private set; }

    public void Load(IBoost boost, bool active)
    {
        this.boost = boost;
        this.active = active;
        modifier = (IModifier)boost;
    }

    public void Do()
    {
        if (active) boost.boostSavedData.Activate();
        else boost.boostSavedData.Deactivate();
    }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        boost = null!;
        active = false;
    }
}
