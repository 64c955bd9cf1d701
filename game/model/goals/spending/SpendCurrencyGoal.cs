/*
 * Adds up what is spent of one currency. SetCurrencies finds it by the id in the goal data and
 * must run before the goal subscribes, as the listener is tied to the currency held then.
 */
using Localization;

namespace Veltrane;

/// <summary>Counts what the player spends of one currency; a currency that doesn't exist leaves all of them to count.</summary>
public class SpendCurrencyGoal(
    SpendCurrencyGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : Goal<SpendCurrencyGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new SpendCurrencyGoalExtendedData()), ICurrencyGoal
{
    protected ICurrency? _currency;

    public ICurrency? currency => _currency;

    public void SetCurrencies(ICurrency[] currencies)
    {
        _currency = Array.Find(currencies, currency => currency.currencyData.id == _goalData.currencyId);
        if (_currency is null) Report("goalData.currencyId does not exist in this stage.");
    }

    public override void Activate()
    {
        StoreTarget();
        base.Activate();
    }

    public override void Deactivate()
    {
        base.Deactivate();
        // SetCurrencies has to run again before the next activation, or the goal would listen
        // without a currency.
        _currency = null;
    }

    protected override void SubscribeEventListener() => Listen<CurrencyChangedEvent>(OnCurrencyChanged, _currency);

    protected void OnCurrencyChanged(CurrencyChangedEvent currencyChangedEvent)
    {
        // Spending has a negative difference: -30 adds 30, and income leaves the progress as it
        // is.
        if (currencyChangedEvent.difference < 0) IncreaseProgress(-currencyChangedEvent.difference);
    }
}

public class SpendCurrencyGoalExtendedData : GoalExtendedData
{
    public override string GoalTitle => Translator.PhraseVar("goal_spend_currency_title", CurrencyName);

    public override string GoalWording => Translator.PhraseVar("goal_spend_currency_wording", Goal.goalData.amount, CurrencyName);

    /// <summary>
    /// Works only on a SpendCurrencyGoal. The currency is null before SetCurrencies, after
    /// Deactivate and when the id wasn't found.
    /// </summary>
    private string CurrencyName => NameOf(((SpendCurrencyGoal)Goal).currency);
}
