/*
 * Drives the cycle of wait, offer and answer. Initialize takes the trade set, resolves the
 * services and subscribes to stage, time skip and upgrade events; once a stage has loaded, a wait
 * is resumed, a saved offer restored or a new one picked. The end of a wait leads through
 * OnTimerEnded to SelectTrade, and an answer leads through Reset to the next wait. The offer and
 * the timer id held here have counterparts in the save, the last trade and the active time, so the
 * two sides must change together.
 */
using Core;
using Core.Analytics;
using UI;
using UI.Modals;

namespace Veltrane;

/// <summary>
/// From time to time offers the player one of the trades that he can make. The offer stays until it is answered, also
/// over a restart; then the wait for the next begins.
/// </summary>
public class TradeService : IService, ITimerListener
{
    private TradeSet? _tradeSet;
    private IActionManager _actionManager = null!;
    private ICurrencyManager _currencyManager = null!;
    private ITimerService _timerService = null!;
    private ScreenManager _screenManager = null!;
    /// <summary>
    /// ShowTrade holds an offer back only for a condition that is present and unmet, so null holds
    /// nothing back.
    /// </summary>
    private ICondition? _tradeUnlockCondition;
    private Trade? _selectedTrade;
    private uint _requestId;

    /// <summary>
    /// Looked up on each use, so that it belongs to whichever save is current.
    /// </summary>
    private static TradeSaveData SavedData => PlayerSaveState.Instance.CurrentSave.TradeSaveData;

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
        _tradeSet = null;
        _selectedTrade = null;
        _requestId = 0;
    }

    /// <summary>Takes the trades of a content that has just loaded; nothing, when it has none.</summary>
    public void Initialize(TradeSet? tradeSet)
    {
        // Stored even when null, so that SelectTrade can tell that there are no trades and stop.
        _tradeSet = tradeSet;
        if (tradeSet is null)
            return;
        DependencyContainer services = PexilLoader.Instance.DependencyContainer!;
        _actionManager = services.Resolve<IActionManager>();
        _currencyManager = services.Resolve<ICurrencyManager>();
        _timerService = services.Resolve<ITimerService>();
        _screenManager = services.Resolve<ScreenManager>();
        LinkUnlockCondition(services);

        // Has to come before a listener can select a trade, because the list is empty until then.
        tradeSet.Begin();
        HideTradeButton();
        _actionManager.SubscribeEventListener<LoadStageCompleteEvent>(StartFirstTrade);
        _actionManager.SubscribeEventListener<NewStageAction>(ClearTimer);
        _actionManager.SubscribeEventListener<TimeSkipEvent>(OnTimeSkipped);
        _actionManager.SubscribeEventListener<UpgradeCurrencyAction>(OnUpgraded);
    }

    public void AcceptCurrentTrade()
    {
        if (_selectedTrade is not { } trade)
        {
            Debug.LogError("There is no active trade");
            return;
        }

        // The balance may have fallen since the trade was picked. In that case nothing is paid,
        // and the offer stays because Reset is not reached.
        if (!_currencyManager.HasCurrencyAmount(trade.InputAmount.currencyId, trade.InputAmount.currencyAmount))
        {
            Debug.LogError("The player does not have enough of the input currency to make the trade");
            return;
        }

        MakeExchangeAction action = _actionManager.GetAction<MakeExchangeAction>();
        action.Load(trade.InputAmount, trade.OutputAmount);
        _actionManager.QueueAction(action, this);
        _actionManager.DispatchEventImmediate(_actionManager.GetEvent<TradeAcceptedEvent>());
        _screenManager.ShowModal<TradeRewardsModal>(forceToTopOfQueue: false)
            ?.SetExchange(new Exchange(trade.InputAmount, trade.OutputAmount));
        AnalyticsMediator.Report(platform => platform.OnTradeAccepted(trade));
        // Comes last because it clears the selected trade and the saved offer; the steps above use
        // the local variable.
        Reset();
    }

    public void RejectCurrentTrade()
    {
        if (_selectedTrade is { } trade)
            AnalyticsMediator.Report(platform => platform.OnTradeRejected(trade));
        Reset();
    }

    public void RerollCurrentTrade()
    {
        Debug.LogWarning("This feature is not yet implemented");
        if (_selectedTrade is { } trade)
            AnalyticsMediator.Report(platform => platform.OnTradeRerolled(trade));
        RejectCurrentTrade();
    }

    public void RefreshTradeCooldown()
    {
        // Cancels the running wait first, since Reset subscribes a new timer and overwrites the
        // id.
        StopTimer();
        Reset();
    }

    public void UpdateProgression(float progression)
    {
    }

    public void OnTimerEnded(int count)
    {
        StopTimer();
        SelectTrade();
    }

    public void OnUnsubscribe()
    {
    }

    /// <summary>Withdraws the offer and begins the wait for the next.</summary>
    protected void Reset()
    {
        WithdrawTrade();
        // Saved as a point in time, not a length, so the wait goes on over a restart: at 1000 with
        // a cooldown of 60, the next offer is due at 1060.
        SavedData.tradeActiveTime = TimerUtil.Now + NextCooldown();
        StartTimer();
    }

    private void LinkUnlockCondition(DependencyContainer services)
    {
        string conditionId = services.Resolve<ISharedContent>().SharedContentData.TradesUnlockConditionId;
        if (services.Resolve<IConditionManager>().GetCondition(conditionId) is { } condition)
            _tradeUnlockCondition = condition;
        else
            Debug.LogError("Could not link the unlock condition to a loaded condition");
    }

    private static float NextCooldown()
    {
        if (PexilRemoteConfig.Instance.FastTradeMode)
            return 1;
        IContentData data = PexilLoader.Instance.DependencyContainer!.Resolve<IContent>().contentData;
        return Chance.Range(data.TradeCooldownMin, data.TradeCooldownMax);
    }

    private void StartFirstTrade(LoadStageCompleteEvent loaded)
    {
        // An active time still ahead means that a wait was running. Once it has passed, the saved
        // offer is preferred to a new draw, so a restart does not change what the player was
        // offered.
        if (TimerUtil.Now < SavedData.tradeActiveTime)
        {
            StartTimer();
        }
        else if (_currencyManager.CurrencyExists(SavedData.tradeInputCurrencyId) && _currencyManager.CurrencyExists(SavedData.tradeOutputCurrencyId))
        {
            _selectedTrade = SavedData.LoadLastTrade();
            ShowTrade(_selectedTrade);
        }
        else
        {
            // None is on offer, or one for something that an earlier version had.
            SelectTrade();
        }
    }

    // A wait that began in the last stage must not replace what this one offers.
    private void ClearTimer(NewStageAction newStage)
    {
        // Zero lies in the past, so the next StartFirstTrade goes straight to an offer.
        SavedData.tradeActiveTime = 0;
        StopTimer();
    }

    private void OnTimeSkipped(TimeSkipEvent skip)
    {
        var skipped = (float)skip.TimeSkipped;
        // With 20 left, a skip of 30 ends the wait at once, and OnTimerEnded is called by hand to
        // cancel the timer and pick a trade. With 50 left, the other branch moves the end forward
        // and 20 remain.
        if (SavedData.RemainingTime() <= skipped)
        {
            WithdrawTrade();
            SavedData.tradeActiveTime = 0;
            OnTimerEnded(1);
        }
        else if (_timerService.Contains(_requestId))
        {
            SavedData.tradeActiveTime -= skipped;
            // The subscription was made for the old remaining time, so it is renewed after the end
            // has moved.
            StopTimer();
            StartTimer();
        }
    }

    /// <summary>An offer doesn't stay when more of its card have become good for nothing.</summary>
    private void OnUpgraded(UpgradeCurrencyAction upgrade)
    {
        // Without an offer the id on the right is null and matches no card, so a running wait is
        // left alone.
        if (upgrade.upgradeableCurrency is { isMaxLevel: true } card && card.currencyData.id == _selectedTrade?.OutputAmount.currencyId)
            Reset();
    }

    private void SelectTrade()
    {
        if (_tradeSet is null)
        {
            Debug.LogWarning("No trade set active");
            return;
        }

        // More copies of a card at its top level are good for nothing.
        Trade[] trades = Array.FindAll(
            _tradeSet.GetValidTrades(), trade => _currencyManager.GetCurrency(trade.OutputAmount.currencyId) is not IUpgradeableCurrency { isMaxLevel: true });
        if (trades.Length == 0)
        {
            Debug.LogWarning("No valid trades found");
            // Begins another wait, at whose end the search is repeated with what the player has by
            // then.
            Reset();
            return;
        }

        _selectedTrade = trades[Chance.Range(0, trades.Length)];
        // Saved before it is shown, so that StartFirstTrade can bring back the same offer after a
        // restart.
        SavedData.SetLastTrade(_selectedTrade);
        ShowTrade(_selectedTrade);
    }

    private void ShowTrade(Trade trade)
    {
        TradeOfferedEvent offered = _actionManager.GetEvent<TradeOfferedEvent>();
        offered.Trade = trade;
        _actionManager.QueueEvent(offered, this);

        bool inEvent = PlayerSaveState.Instance.Root.SharedSave.UserSavedData.inEvent;
        // Drops only the selection: the saved offer is kept, and a later StartFirstTrade can
        // restore it. During an event the unlock condition does not count.
        if (!inEvent && _tradeUnlockCondition is { ConditionMet: false })
            _selectedTrade = null;
        if (_selectedTrade is null || GroundFloorDisplaySpawner.TradeButton is not { } button || !button.Exists())
            return;
        button.Object.SetActive(true);
        button.Clicked.Add(SpawnTradeModal);
        AnalyticsMediator.Report(platform => platform.OnTradeOffered(trade));
    }

    private void SpawnTradeModal() =>
        _screenManager.ShowModal<TradeModal>(forceToTopOfQueue: false)?.SetTrade(this, _selectedTrade!);

    private void WithdrawTrade()
    {
        HideTradeButton();
        _selectedTrade = null;
        // If the trade stayed in the save, a restart after the next wait had run out would bring
        // the answered offer back.
        SavedData.ClearLastTrade();
    }

    private static void HideTradeButton()
    {
        if (GroundFloorDisplaySpawner.TradeButton is not { } button || !button.Exists())
            return;
        // Removes the handlers, so that the one added by the next ShowTrade opens a single modal
        // per click.
        button.Clicked.Clear();
        button.Object.SetActive(false);
    }

    private void StartTimer() => _timerService.Subscribe(this, SavedData.RemainingTime(), out _requestId);

    private void StopTimer()
    {
        _timerService.Unsubscribe(_requestId);
        _requestId = 0;
    }
}
