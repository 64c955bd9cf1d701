/*
 * Adds up the gains of one currency in its slot's record. SetCurrencies finds the currency,
 * Activate subscribes to it and Deactivate lets it go, so a goal that is to run again must be
 * bound again first. While active, the goal is also registered with the nudge manager, and a goal
 * about the content's cash waits for the game to lose focus, upon which CollectCurrencyReminder
 * works out when to call the player back.
 */
using Core;
using Features.NudgeFeature;
using Localization;
using Vuxo.ManagerHandlerContract;

namespace Veltrane;

/// <summary>Counts what the player gains of one currency; a currency that doesn't exist leaves all of them to count.</summary>
public class CollectCurrencyGoal : Goal<CollectCurrencyGoalData>, ICurrencyGoal, INudgeable
{
    private readonly DependencyContainer _dependencies;

    /// <summary>A goal about the content's cash calls the player back when it should be complete.</summary>
    private readonly bool _sendingNotifications;
    private ICurrency? _currency;

    public CollectCurrencyGoal(
        CollectCurrencyGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
        IEventManager eventManager)
        : this(goalData, goalSequenceSavedData, difficultyManager, eventManager, new CollectCurrencyGoalExtendedData())
    {
    }

    protected CollectCurrencyGoal(
        CollectCurrencyGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
        IEventManager eventManager, CollectCurrencyGoalExtendedData goalExtendedData)
        : base(goalData, goalSequenceSavedData, difficultyManager, eventManager, goalExtendedData)
    {
        CheckAmount();
        _dependencies = PexilLoader.Instance.DependencyContainer!;
        // The record's currencyId can be overridden: for a card goal it is the card's id that is
        // compared here.
        _sendingNotifications = _dependencies.Resolve<IContent>().contentData.GameCurrencyId == goalData.currencyId;
    }

    public NudgeSettingsBase? nudgeSettings { get; private set; }

    public ICurrency? currency => _currency;

    public virtual void SetCurrencies(ICurrency[] currencies)
    {
        _currency = Array.Find(currencies, currency => currency.currencyData.id == _goalData.currencyId);
        if (_currency is null) Report($"no currency of id {_goalData.currencyId} detected in this content.");
    }

    /// <summary>
    /// Doesn't call base.Activate, so a step added there has to be added here too.
    /// </summary>
    public override void Activate()
    {
        StoreTarget();
        SendOnProgress();
        ManagerContract<NudgeManager, INudgeable>.RegisterHandler(this);
        // A goal that is already complete doesn't listen for gains, but stays registered for
        // nudges and the focus event until Deactivate.
        if (normalizedProgress < 1) SubscribeEventListener();
        if (_sendingNotifications) App.Focused += AppFocusChanged;
    }

    public override void Deactivate()
    {
        base.Deactivate();
        _currency = null;
        ManagerContract<NudgeManager, INudgeable>.UnregisterHandler(this);
        // The flag is fixed in the constructor, so this takes off just what Activate added. A
        // handler left on would keep the goal in memory and go on scheduling reminders.
        if (_sendingNotifications) App.Focused -= AppFocusChanged;
    }

    public string? GetNudgeableID() => _goalData.id;

    public void ApplySettings(NudgeSettingsBase settings) => nudgeSettings = settings;

    public void AppFocusChanged(bool focused)
    {
        if (!focused) CollectCurrencyReminder.Schedule(this, _dependencies);
    }

    /// <summary>
    /// Takes _currency as it is at this moment. CollectUpgradeableCurrencyGoal never binds it, so
    /// that goal hears all currencies and filters them in its own handler.
    /// </summary>
    protected override void SubscribeEventListener() => Listen<CurrencyChangedEvent>(OnCurrencyChanged, _currency);

    protected virtual void OnCurrencyChanged(CurrencyChangedEvent currencyChangedEvent)
    {
        if (currencyChangedEvent.difference > 0) IncreaseProgress(currencyChangedEvent.difference);
    }
}

public class CollectCurrencyGoalExtendedData : GoalExtendedData
{
    public override string GoalTitle => Translator.PhraseVar("goal_collect_currency_title", CurrencyName);

    public override string GoalWording => Translator.PhraseVar(
        "goal_collect_currency_wording", Translator.AbbreviateNumberShort(Goal.goalData.amount), CurrencyName);

    private string CurrencyName => NameOf(((CollectCurrencyGoal)Goal).currency);
}
