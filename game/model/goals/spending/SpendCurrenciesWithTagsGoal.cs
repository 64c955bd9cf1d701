/*
 * Adds up spending over all currencies whose rarity id is among the goal's tags. SetCurrencies
 * checks that the stage has at least one of them, Activate stores the target, and
 * OnCurrencyChanged filters the events with Counts.
 */
namespace Veltrane;

/// <summary>Counts what the player spends of all currencies whose rarity is one of the tags.</summary>
public class SpendCurrenciesWithTagsGoal(
    SpendCurrenciesWithTagsGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : Goal<SpendCurrenciesWithTagsGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new SpendCurrenciesWithTagsGoalExtendedData()), ICurrencyGoal
{
    /// <summary>Null while no currency of the content has one of the tags.</summary>
    public string[]? tagIds { get; private set; }

    public void SetCurrencies(ICurrency[] currencies)
    {
        if (Array.Exists(currencies, Counts)) tagIds = _goalData.tagIds;
        else Report("goalData.tagId does not exist in this stage.");
    }

    public override void Activate()
    {
        StoreTarget();
        base.Activate();
    }

    /// <summary>
    /// No currency is named, since several may count; the handler has to sort them out.
    /// </summary>
    protected override void SubscribeEventListener() => Listen<CurrencyChangedEvent>(OnCurrencyChanged);

    protected void OnCurrencyChanged(CurrencyChangedEvent currencyChangedEvent)
    {
        // Only a fall counts, with its sign turned: a difference of -50 adds 50, while a gain of
        // 50 changes nothing.
        if (currencyChangedEvent.difference < 0 && Counts(currencyChangedEvent.currency))
            IncreaseProgress(-currencyChangedEvent.difference);
    }

    private bool Counts(ICurrency currency) => _goalData.tagIds.Contains(currency.rarityData.id);
}

public class SpendCurrenciesWithTagsGoalExtendedData() : TagGoalExtendedData("goal_spend_currency_of_tags");
