/*
 * Joins a boost's definition to its saved record and turns switching into queued actions. Activate
 * and Deactivate only queue a ToggleBoostAction; canBeApplied keeps its old answer until that
 * action's Do changes the record.
 */
namespace Veltrane;

public class Boost : IBoost, IModifier
{
    protected readonly IActionManager _actionManager;

    public Boost(
        IBoostData boostData, BoostSavedData boostSavedData, IModifierManager modifierManager, IActionManager actionManager)
    {
        this.boostData = boostData;
        this.boostSavedData = boostSavedData;
        _actionManager = actionManager;
    }

    public IBoostData boostData { get; }
    public BoostSavedData boostSavedData { get; }

    public bool canBeApplied => boostSavedData.isActive;
    /// <summary>
    /// Constant, as a boost has no levels: canBeApplied alone tells on from off.
    /// </summary>
    public int modifierDataIndex => 0;
    /// <summary>
    /// Needs data that implements both interfaces, as BoostData does; otherwise the cast throws on
    /// this read, not in the constructor.
    /// </summary>
    public IModifierDataCollection modifierDataCollection => (IModifierDataCollection)boostData;

    public void Activate() => Toggle(true);

    public virtual void Deactivate() => Toggle(false);

    private void Toggle(bool active)
    {
        var action = _actionManager.GetAction<ToggleBoostAction>();
        action.Load(this, active);
        _actionManager.QueueAction(action, this);
    }
}
