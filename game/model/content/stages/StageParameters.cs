namespace Veltrane;

/// <summary>What a <see cref="Stage"/> is made of.</summary>
public class StageParameters
{
    public required IStageData stageData { get; set; }

    public required StageSavedData stageSavedData { get; set; }

    public IGenerator[] generators { get; set; } = [];

    /// <summary>For each slot the goals of its sequence, all over the slot's one record.</summary>
    public IGoal[][] goals { get; set; } = [];

    public ITimedCurrencySet[] timedCurrencySets { get; set; } = [];

    public required IActionManager actionManager { get; set; }

    public required ICurrencyManager currencyManager { get; set; }

    public required IRewardManager rewardManager { get; set; }
}
