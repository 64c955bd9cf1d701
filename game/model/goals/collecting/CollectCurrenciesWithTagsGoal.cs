/*
 * Adds up the gains of currencies whose rarity id is among the tags in the goal's record. The goal
 * hears changes of all currencies and sorts them in the handler with Counts, the same test by
 * which SetCurrencies sees whether the content has such a currency at all.
 */
namespace Veltrane;

/// <summary>Counts what the player gains of all currencies whose rarity is one of the tags.</summary>
public class CollectCurrenciesWithTagsGoal : Goal<CollectCurrenciesWithTagsGoalData>, ICurrencyGoal
{
    public CollectCurrenciesWithTagsGoal(
        CollectCurrenciesWithTagsGoalData goalData, GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager, IEventManager eventManager)
        : base(goalData, goalSequenceSavedData, difficultyManager, eventManager, new CollectCurrenciesWithTagsGoalExtendedData()) =>
        CheckAmount();

    /// <summary>Null while no currency of the content has one of the tags.</summary>
    public string[]? tagIds { get; private set; }

    public void SetCurrencies(ICurrency[] currencies)
    {
        // The property only shows that a match exists; the counting and the texts read the tags
        // from the record.
        if (Array.Exists(currencies, Counts)) tagIds = _goalData.tagIds;
        else Report($"no currency with the following tag ids {_goalData.tagIds.FirstOrDefault()} detected in this content.");
    }

    protected override void SubscribeEventListener() => Listen<CurrencyChangedEvent>(OnCurrencyChanged);

    protected void OnCurrencyChanged(CurrencyChangedEvent currencyChangedEvent)
    {
        // The size of the gain counts, not the event: 4 of a matching currency add 4, and a loss
        // adds nothing.
        if (currencyChangedEvent.difference > 0 && Counts(currencyChangedEvent.currency))
            IncreaseProgress(currencyChangedEvent.difference);
    }

    private bool Counts(ICurrency currency) => _goalData.tagIds.Contains(currency.rarityData.id);
}

public class CollectCurrenciesWithTagsGoalExtendedData() : TagGoalExtendedData("goal_collect_currency_of_tags");
