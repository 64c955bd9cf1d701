/*
 * Adds a card's id and a flag for all cards to the settings of the currency goal, and builds the
 * running card goal from them. The card's id takes the place of the currency id, so code that
 * reads currencyId gets the card.
 */
namespace Veltrane;

public class CollectUpgradeableCurrencyGoalData : CollectCurrencyGoalData
{
    [GuidReference(typeof(IUpgradeableCurrencyData))]
    protected string _upgradeableCurrencyId = "";

    /// <summary>Every card counts.</summary>
    protected bool _any;

    public CollectUpgradeableCurrencyGoalData() { }

    public CollectUpgradeableCurrencyGoalData(string id, string rewardId, string upgradeableCurrencyId, bool any, double amount)
        : base(id, rewardId, "", amount)
    {
        _upgradeableCurrencyId = upgradeableCurrencyId;
        _any = any;
    }

    public CollectUpgradeableCurrencyGoalData(CollectUpgradeableCurrencyGoalData other) : base(other)
    {
        _upgradeableCurrencyId = other._upgradeableCurrencyId;
        _any = other._any;
    }

    /// <summary>The card.</summary>
    public override string currencyId => _upgradeableCurrencyId;

    /// <summary>
    /// When set, the goal doesn't compare ids, so the card's id has no say in which cards count.
    /// </summary>
    public bool any => _any;

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new CollectUpgradeableCurrencyGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class CollectUpgradeableCurrencyGoalDataAsset : GoalDataAsset<CollectUpgradeableCurrencyGoalData>;
