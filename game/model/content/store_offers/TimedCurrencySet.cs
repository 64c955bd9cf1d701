/*
 * Runs a shelf of cards that are exchanged when a timer ends. The constructor collects the
 * possible cards and rebuilds the slots from the saved data; Load then subscribes to events and
 * starts the timer, and Unload reverses that. The timer's end, a new stage, or a time skip that
 * covers the remaining wait leads to a refresh, which deals new cards, stores the start time and
 * starts the timer again. The slots write into the saved data's own objects, so nothing has to be
 * copied back.
 */
using Core;

namespace Veltrane;

public class TimedCurrencySet : ITimedCurrencySet, ITimerListener
{
    private readonly ITimedCurrencySetData _timedCurrencySetData;
    private readonly TimedCurrencySetSavedData _timedCurrencySetSavedData;
    private readonly Dictionary<string, TimedCurrencyCost> _timedCurrencyCosts;
    private readonly ITimerService _timerService;
    private readonly ICurrencyManager _currencyManager;
    private readonly IActionManager _actionManager;
    private readonly ActionLayer _actionLayer;

    /// <summary>All cards that may come up, now or once the player owns them.</summary>
    private readonly IUpgradeableCurrency[] _currencies;
    private readonly ITimedCurrency[] _timedCurrencies;
    /// <summary>
    /// Names the current subscription at the timer service; each StartTimer replaces it.
    /// </summary>
    private uint _timerRequestId;

    public TimedCurrencySet(TimedCurrencySetParams parameters)
    {
        _timedCurrencySetData = parameters.timedCurrencySetData;
        _timedCurrencySetSavedData = parameters.timedCurrencySetSavedData;
        _timerService = parameters.timerService;
        _currencyManager = parameters.currencyManager;
        _actionManager = parameters.actionManager;
        _actionLayer = parameters.actionLayer;
        _currencies = FindCurrencies();
        // Needed before the slots are restored, since each slot is given this table. Two costs for
        // the same rarity make ToDictionary throw.
        _timedCurrencyCosts = _timedCurrencySetData.CurrencyCosts.ToDictionary(cost => cost.Rarity);
        _timedCurrencies = RestoreTimedCurrencies();
    }

    public string Id => _timedCurrencySetData.id;

    public float TimeRemaining { get; private set; }

    public ITimedCurrency[] TimedCurrencies => _timedCurrencies;

    public void Load()
    {
        _actionManager.SubscribeEventListener<StageBeganEvent>(OnStageBegan);
        _actionLayer.OnTimeSkipPurchased += OnTimeSkipPurchased;
        StartTimer();
    }

    public void Unload()
    {
        _actionManager.UnsubscribeEventListener<StageBeganEvent>(OnStageBegan);
        _actionLayer.OnTimeSkipPurchased -= OnTimeSkipPurchased;
        StopTimer();
    }

    public void UpdateProgression(float progression)
    {
        // The progression is the share of the wait that has passed: at 0.25 of 3600 seconds, 3600
        // - 900 = 2700 remain.
        float duration = _timedCurrencySetData.DurationInSeconds;
        TimeRemaining = duration - duration * progression;
    }

    public void OnTimerEnded(int count) => RefreshTimedCurrencies();

    public void OnUnsubscribe()
    {
    }

    private IUpgradeableCurrency[] FindCurrencies()
    {
        if (_timedCurrencySetData.AllCurrencies)
        {
            return _currencyManager.GetAllCurrencies<IUpgradeableCurrency>(card =>
                !Array.Exists(_timedCurrencySetData.ExcludedTags, card.ContainsTagOrRarity) && MayComeUp(card));
        }

        // Ids without a card come back as null and are dropped by OfType. Ownership isn't checked
        // here but at each refresh, so a listed card can come up once the player has it.
        return [.. _timedCurrencySetData.CurrencyIds.Select(_currencyManager.GetCurrency<IUpgradeableCurrency>).OfType<IUpgradeableCurrency>()];
    }

    private bool MayComeUp(IUpgradeableCurrency card) => card.obtained || _timedCurrencySetData.AllowUnobtained;

    private ITimedCurrency[] RestoreTimedCurrencies()
    {
        // Without saved cards the length is null, which differs from Size as well, so a first
        // start and a changed shelf size both begin with empty slots.
        if (_timedCurrencySetSavedData.Currencies?.Length != _timedCurrencySetData.Size)
            ResetSavedData();
        try
        {
            return CreateTimedCurrencies();
        }
        catch (KeyNotFoundException)
        {
            // A saved card or its price no longer exists. One such slot resets the whole shelf;
            // the second attempt can't fail the same way, because empty slots skip SetCurrency.
            Debug.Log("STARTUP: Refreshing Timed Currencies...");
            ResetSavedData();
            return CreateTimedCurrencies();
        }
    }

    private void ResetSavedData()
    {
        // The start time belongs to the cards it was saved with, so both are reset together.
        _timedCurrencySetSavedData.StartTimedInMs = 0;
        _timedCurrencySetSavedData.Currencies =
            [.. Enumerable.Range(0, _timedCurrencySetData.Size).Select(_ => new TimedCurrencySavedData())];
    }

    private ITimedCurrency[] CreateTimedCurrencies() =>
        Array.ConvertAll<TimedCurrencySavedData, ITimedCurrency>(_timedCurrencySetSavedData.Currencies!, saved =>
        {
            var slot = new TimedCurrency(saved, _timedCurrencyCosts, _currencyManager, _actionManager);
            // A slot without a saved id has neither card nor price until a refresh gives it one.
            if (!string.IsNullOrEmpty(saved.CurrencyId))
                slot.SetCurrency(saved.CurrencyId);
            return slot;
        });

    private void StartTimer()
    {
        // Ends the former subscription while its id is still known, as Subscribe overwrites the
        // field.
        StopTimer();
        // The id is stored before the clock looks at the timer, which may end it, and start the next, in this call.
        _timerService.Subscribe(
            this, _timedCurrencySetData.DurationInSeconds, _timedCurrencySetSavedData.StartTimedInMs, out _timerRequestId);
    }

    private void StopTimer() => _timerService.Unsubscribe(_timerRequestId);

    private void OnStageBegan(StageBeganEvent began)
    {
        // A stage that isn't new keeps its cards and its running timer.
        if (!began.wasNew)
            return;
        _timedCurrencySetSavedData.StartTimedInMs = 0;
        RefreshTimedCurrencies();
    }

    private void OnTimeSkipPurchased(TimeSkipEvent skip)
    {
        var skipped = (float)skip.TimeSkipped;
        // With 500 seconds left, a skip of 600 deals new cards at once. With 900 left, the start
        // moves back by 600 and 300 remain. A timer that the service doesn't list leads to a
        // refresh too.
        if (TimeRemaining <= skipped || !_timerService.subscriptions.TryGetValue(_timerRequestId, out TimerSubscription? timer))
        {
            RefreshTimedCurrencies();
            return;
        }

        // Moving the saved start back makes the skipped time count as waited. The timer was
        // subscribed with the old start and so has to be started again.
        _timedCurrencySetSavedData.StartTimedInMs =
            TimerUtil.ToTimestampMs(TimerUtil.AddSeconds(timer.initialTime, -skipped));
        StartTimer();
    }

    /// <summary>Fills the shelf with other cards, each once.</summary>
    private void RefreshTimedCurrencies()
    {
        // Ownership may have changed since the list was made, so it is checked at each refresh.
        IUpgradeableCurrency[] candidates = Array.FindAll(_currencies, MayComeUp);
        // Checked before anything is changed, so with too few cards the shelf keeps its old ones
        // and their purchase counts.
        if (candidates.Length < _timedCurrencies.Length)
        {
            ExceptionEvent report = _actionManager.GetEvent<ExceptionEvent>();
            report.exception = new Exception("Not enough valid currencies for the time currency set");
            _actionManager.QueueEvent(report);
            return;
        }

        // OrderBy is stable and puts false before true, so the shuffled order survives within each
        // group. With three slots and the cards A (top level), B, C and D, the shelf gets B, C and
        // D in random order; A comes up only when fewer than three others are left.
        candidates.Shuffle();
        // More of a card at its top level is good for nothing.
        candidates = [.. candidates.OrderBy(card => card.isMaxLevel)];
        for (int i = 0; i < _timedCurrencies.Length; i++)
        {
            _timedCurrencies[i].ResetPurchases();
            _timedCurrencies[i].SetCurrency(candidates[i].currencyData.id);
        }

        // Stored before StartTimer, which reads it as the start of the new wait.
        _timedCurrencySetSavedData.StartTimedInMs = _timerService.timestampInMilliseconds;
        TimedCurrencySetRefreshedEvent refreshed = _actionManager.GetEvent<TimedCurrencySetRefreshedEvent>();
        refreshed.TimedCurrencySet = this;
        _actionManager.QueueEvent(refreshed);
        StartTimer();
    }
}
