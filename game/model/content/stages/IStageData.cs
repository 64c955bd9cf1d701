namespace Veltrane;

public interface IStageData : IStaticData
{
    /// <summary>What the player has of the start currency when the stage begins for the first time.</summary>
    double startCurrencyAmount { get; }

    string? startCurrencyId { get; }

    GeneratorStageData[] generatorStageDatas { get; }

    /// <summary>One entry for each goal slot.</summary>
    GoalDataSequence[] goalDataSequences { get; }

    /// <summary>Ids of the stage's card shelves.</summary>
    string[] timedCurrencySets { get; }

    /// <summary>The first slot that offers the goal and its place in it; (-1, -1) when none does.</summary>
    (int slot, int index) FindGoal(string goalId);

    /// <summary>The place of the goal as "slot/index". Throws when no slot offers it.</summary>
    string GetGenericGoalID(string goalId);

    bool ContainsGoal(string goalId);

    /// <summary>The claimed goals that ascension takes.</summary>
    int numberOfGoalsRequired { get; }

    string ascensionRewardId { get; }

    /// <summary>The premium crates that the store sells during the stage.</summary>
    PurchaseReward[] purchaseRewards { get; }
}
