using System.Collections;
using Core;
using Core.Analytics;
using Core.Services.EventLeaderboards;
using Localization;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>
/// Pays an ended event: first the milestones and what its currency is worth, then the rank on its leaderboard, and then clears its save.
/// Each payment is noted in the save, so that a claim which was cut short goes on where it stopped.
/// </summary>
public class EventClaimRewardsModal : FramedEventModal
{
    // Switches that testers set in the preferences: 1 makes the preparation fail, or takes the way of an interrupted claim.
    private const string FailsKey = "eventExceptionEnabled";
    private const string InterruptsKey = "eventClaimFail";

    [Authored]
    private Button _claimRewardsButton = null!;

    [Authored]
    private Label _claimRewardsButtonText = null!;

    /// <summary>Authored disabled.</summary>
    [Authored]
    private Animator _animator = null!;

    [Authored]
    private Label _currencyExchangeAmountDisplay = null!;

    [Authored]
    private Label _currencyExchangeRewardAmountDisplay = null!;

    [Authored]
    private Picture _currencyRewardImage = null!;

    [Authored]
    private EventClaimCurrencyRewardConversionAnimation _claimCurrencyAnimation = null!;

    private IEventCalendarItem _completedEvent = null!;

    /// <summary>Null until the leaderboard has been ranked with the player on it.</summary>
    private FinalStanding? _standing;

    public override Button? PositiveButton => _claimRewardsButton;

    private EventLeaderboardsManager Leaderboards => DependencyContainer.Resolve<EventLeaderboardsManager>();

    public void CollectRewards()
    {
        SetButton(null);
        ProcessRewards();
    }

    protected override void OnStarted()
    {
        if (CurrentEvent is not { } item)
        {
            Close();
            return;
        }
        _eventCalendar.CompletedEventCalendarItem = _completedEvent = item;
        _eventModal.SetTitle(item.LocalizedTitle);
        ShowConversion();
        if (Leaderboards.SaveData.InLeaderboard)
        {
            GetLeaderboardRewards().DoNotAwait();
            return;
        }
        if (!HasWonAnything()) _claimRewardsButtonText.Text = Translator.Phrase("eventclaim_nothing");
        SetButton(CollectRewards);
    }

    /// <summary>Who has only had a look at the event has not.</summary>
    private bool HasWonAnything()
    {
        IEventSettings settings = _completedEvent.EventSettings;
        return settings.GetRewards(_completedEvent.EndTimestampInMilliseconds).Length > 0
            || Array.Exists(settings.eventSettingsData.currencyRewards, exchange => settings.GetCurrencyRewardAmount(exchange.rewardCurrencyId) > 0);
    }

    /// <summary>Without an action it can't be pressed.</summary>
    private void SetButton(Action? action)
    {
        _claimRewardsButton.Clicked.Clear();
        _claimRewardsButton.Interactable = action is not null;
        if (action is not null) _claimRewardsButton.Clicked.Add(action);
    }

    private void ShowConversion()
    {
        IEventSettings settings = _completedEvent.EventSettings;
        if (settings.eventSettingsData.currencyRewards is not [var exchange, ..]) return;
        _currencyExchangeAmountDisplay.Text = $"x {settings.GetLeftoverAmount(exchange.eventCurrencyId)}";
        _currencyExchangeRewardAmountDisplay.Text = $"x {settings.GetCurrencyRewardAmount(exchange.rewardCurrencyId)}";
        Sprite? eventCurrency = _completedEvent.Preview().softCurrencyRewardImage;
        _currencyRewardImage.ShowIfAny(eventCurrency);
        _claimCurrencyAnimation.SetEventCurrencyIcon(eventCurrency);
        _claimCurrencyAnimation.SetCurrencyIcon(DependencyContainer.Resolve<ICurrencyManager>().GetCurrency(exchange.rewardCurrencyId)?.GetVisuals()?.IconMedium);
        StartRoutine(Convert());

        IEnumerator Convert()
        {
            yield return new WaitSeconds(1);
            _animator.Enabled = true;
        }
    }

    private async Task GetLeaderboardRewards()
    {
        SetButton(null);
        await Leaderboards.PullLeaderboard();
        if (!this.Exists()) return;
        try
        {
            if (Preferences.GetNumber(FailsKey) == 1) throw new InvalidOperationException("The leaderboard was told to fail: " + FailsKey);
            _standing = FinalStanding.Of(Leaderboards);
            bool isInterrupted = _completedEvent.EventSettings.eventSettingsSavedData.rewardsClaimed || Preferences.GetNumber(InterruptsKey) == 1;
            if (isInterrupted && _standing is not null) ResumeClaim(_standing);
            else SetButton(CollectRewards);
        }
        catch (Exception failure)
        {
            SetButton(CollectRewards);
            Debug.LogException(failure);
            Preferences.SetNumber(FailsKey, 0);
        }
    }

    private void ResumeClaim(FinalStanding standing)
    {
        bool isTest = Preferences.GetNumber(InterruptsKey) == 1;
        if (isTest) _completedEvent.ClaimRewards();
        (string id, long end) = (_completedEvent.ContentInfo.contentDataId ?? "", _completedEvent.EndTimestampInMilliseconds);
        AnalyticsMediator.Report(platform => platform.OnEventClaimRewardError(id, end));
        if (!isTest && Leaderboards.SaveData.RewardsClaimed)
        {
            Cleanup();
            return;
        }
        ClaimLeaderboardRewards(standing);
        AnalyticsMediator.Report(platform => platform.OnEventClaimRewardFixed(id, end));
        Preferences.SetNumber(InterruptsKey, 0);
    }

    private void ProcessRewards()
    {
        // The clock was ahead and has been set right meanwhile: there are days left to play.
        if (_completedEvent.SecondsUntilEnd > 0)
        {
            Close();
            return;
        }
        if (!_completedEvent.EventSettings.eventSettingsSavedData.rewardsClaimed) _completedEvent.ClaimRewards();
        if (!Leaderboards.SaveData.InLeaderboard) Cleanup();
        else if (_standing is { Leaderboard.Count: >= 2 }) ClaimLeaderboardRewards(_standing);
        // The server couldn't be asked for the rank. The save stays, and the next start offers the rest.
        else if (Leaderboards.GetCurrentLeaderboard() is null && PexilRemoteConfig.Instance.EventLeaderboardSyncEnabled) Close();
        else Cleanup();
    }

    private void ClaimLeaderboardRewards(FinalStanding standing)
    {
        var bus = DependencyContainer.Resolve<IActionManager>();
        var claim = bus.GetAction<ClaimEventLeaderboardRewardsAction>();
        claim.Load(standing.Entry);
        bus.QueueAction(claim);
        // That was the last payment. Who ends the program now has nothing left to claim.
        _eventCalendar.ClearEventSaveData();
        _claimRewardsButtonText.Text = Translator.Phrase("leaderboardrewards_header");
        SetButton(() => ContinueToLeaderboard(standing));
    }

    private void ContinueToLeaderboard(FinalStanding standing)
    {
        Close();
        _screenManager.ShowModal<EventClaimLeaderboardRankingModal>(forceToTopOfQueue: true)?.SetLeaderboardRewardsValues(standing);
    }

    private void Cleanup()
    {
        _eventCalendar.ClearEventSaveData();
        Close();
    }
}
