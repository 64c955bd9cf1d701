/*
 * Hears changes of all currencies and adds up the gains of those with the rarity in the goal's
 * record. SetCurrencies only finds the rarity's data for the wording; the counting compares ids
 * and doesn't depend on it.
 */
using Localization;

namespace Veltrane;

/// <summary>Counts what the player gains of all currencies of one rarity.</summary>
public class CollectCurrenciesOfRarityGoal : Goal<CollectCurrenciesOfRarityGoalData>, ICurrencyGoal
{
    private IRarityData? _rarityData;

    public CollectCurrenciesOfRarityGoal(
        CollectCurrenciesOfRarityGoalData goalData, GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager, IEventManager eventManager)
        : base(goalData, goalSequenceSavedData, difficultyManager, eventManager, new CollectCurrenciesOfRarityGoalExtendedData()) =>
        CheckAmount();

    public IRarityData? rarityData => _rarityData;

    public void SetCurrencies(ICurrency[] currencies)
    {
        // The first currency of the rarity is enough, since only its rarityData is kept. The
        // result is null when none matches or the match has no such data.
        _rarityData = Array.Find(currencies, Counts)?.rarityData;
        if (_rarityData is null) Report($"no currency of rarity {_goalData.rarityId} detected in this content.");
    }

    protected override void SubscribeEventListener() => Listen<CurrencyChangedEvent>(OnCurrencyChanged);

    protected void OnCurrencyChanged(CurrencyChangedEvent currencyChangedEvent)
    {
        // Losses are passed over, not subtracted: gains of 5 and 2 with a loss of 3 between them
        // add 7.
        if (currencyChangedEvent.difference > 0 && Counts(currencyChangedEvent.currency))
            IncreaseProgress(currencyChangedEvent.difference);
    }

    private bool Counts(ICurrency currency) => currency.currencyData.rarityId == _goalData.rarityId;
}

public class CollectCurrenciesOfRarityGoalExtendedData : GoalExtendedData
{
    public override string GoalTitle => Translator.Phrase("goal_collect_currency_of_rarity_title");

    public override string GoalWording => Translator.PhraseVar(
        "goal_collect_currency_of_rarity_wording",
        ((CollectCurrenciesOfRarityGoal)Goal).rarityData?.GetVisuals()?.RarityName ?? "");
}
