using Localization;

namespace Veltrane;

/// <summary>Counts what the player gains of one card, or of all.</summary>
public class CollectUpgradeableCurrencyGoal : CollectCurrencyGoal
{
    private readonly CollectUpgradeableCurrencyGoalData _cardGoalData;

    public CollectUpgradeableCurrencyGoal(
        CollectUpgradeableCurrencyGoalData goalData, GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager, IEventManager eventManager)
        : base(goalData, goalSequenceSavedData, difficultyManager, eventManager, new CollectUpgradeableCurrencyGoalExtendedData())
    {
        _cardGoalData = goalData;
        CheckAmount();
    }

    /// <summary>Only looks whether there is a card to collect. The goal hears of all currencies.</summary>
    public override void SetCurrencies(ICurrency[] currencies)
    {
        if (!currencies.OfType<IUpgradeableCurrency>().Any(Counts))
            Report($"no upgradeable currency of id {_cardGoalData.currencyId} detected in this content.");
    }

    /// <summary>Goes on telling each gain when the goal is complete.</summary>
    protected override void OnCurrencyChanged(CurrencyChangedEvent currencyChangedEvent)
    {
        if (currencyChangedEvent.difference <= 0 || currencyChangedEvent.currency is not IUpgradeableCurrency card || !Counts(card))
            return;
        _goalSequenceSavedData.Progress(currencyChangedEvent.difference);
        SendOnProgress();
    }

    private bool Counts(IUpgradeableCurrency card) => _cardGoalData.any || card.upgradeableId == _cardGoalData.currencyId;
}

public class CollectUpgradeableCurrencyGoalExtendedData : CollectCurrencyGoalExtendedData
{
    public override string GoalTitle => Translator.Phrase("goal_collect_currency_of_rarity_title");

    public override string GoalWording => Translator.Phrase("goal_collect_upgradeable_currency_wording");
}
