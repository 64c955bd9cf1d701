/*
 * Pays the rewards that an ended stage's ascension power has reached, then announces the amounts.
 * Load has to set the stage and the power before Do. GrantRewards looks up the stage's reward
 * data, lets GetRewardIds choose one group, pays it through the inherited overload and queues an
 * event with the result.
 */
using System.Numerics;
using UI;

namespace Veltrane;

/// <summary>Pays for an ended stage. The more ascension power the player gathered, the better the rewards.</summary>
public class GrantAscendRewardsAction(
    IModifierManager modifierManager, IStaticDataManager staticDataManager, IRewardManager rewardManager, IEconomy economy,
    ICurrencyManager currencyManager, IActionManager actionManager)
    : GrantRewardAction(rewardManager, currencyManager, actionManager)
{
    protected readonly IModifierManager _modifierManager = modifierManager;
    protected readonly IStaticDataManager _staticDataManager = staticDataManager;
    protected readonly IEconomy _economy = economy;
    protected readonly IActionManager _actionManager = actionManager;
    private IStage _currentStage = null!;
    private double _totalPower;

    public override Type[] dispatchAs => DispatchAs<GrantAscendRewardsAction>.Own;

    /// <summary>
    /// Set by Load and not cleared by OnReturnToPool, so it keeps the last stage's id until the
    /// next Load.
    /// </summary>
    public string ascendedStageId { get; private set; } = "";

    public void Load(IStage stage, double totalPower)
    {
        _currentStage = stage;
        _totalPower = totalPower;
        ascendedStageId = stage.stageData.id;
    }

    public override void Do() => GrantRewards();

    public void GrantRewards()
    {
        string rewardsId = _currentStage.stageData.ascensionRewardId;
        // Missing data throws here, before anything is paid or queued.
        AscensionRewardData data = _staticDataManager.GetData<AscensionRewardData>(rewardsId)
            ?? throw new DataNotFoundException($"Stage {ascendedStageId} has no ascension rewards \"{rewardsId}\"");
        // Only one group pays, not the sum of those reached: with groups that require 0, 10 and
        // 50, a power of 20 pays the second, and exactly 50 pays the third. The groups must stand
        // in rising order, because the search stops at the first that requires too much. Below the
        // first group the list of ids is empty.
        CurrencyAmount[] amounts = GrantRewards(
            GetRewardIds(_currentStage, data.ascensionRewardGroups), Chance.Range(0, int.MaxValue), "ascend_" + ascendedStageId,
            Vector2.Zero, SprayVisuals.Disabled, ParticleCount.RelativeToBalance, null);

        AscensionRewardsGrantedEvent granted = _actionManager.GetEvent<AscensionRewardsGrantedEvent>();
        granted.currencyRewardAmounts = amounts;
        _actionManager.QueueEvent(granted);
    }

    /// <summary>The rewards of the last group before the first one that asks for more power than there is.</summary>
    public string[] GetRewardIds(IStage stage, AscensionRewardGroup[] groups) =>
        groups.TakeWhile(group => group.ascendPowerRequired <= _totalPower).LastOrDefault().rewardIds ?? [];

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        _totalPower = 0;
        _currentStage = null!;
    }
}
