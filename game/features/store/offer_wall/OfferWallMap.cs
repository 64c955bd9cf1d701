/*
 * Decides at a configured interval whether the town's offer wall button is up. OnFrame advances
 * the state machine, asks what the wall has left when the state has changed, and saves whether the
 * player qualifies. It then either hides the button or lets FollowState act on the current state.
 * Showing the button starts a delayed hide, and pressing it replaces that delay with another and
 * opens the wall. What has happened to the button is kept in OfferwallSaveData, so it outlasts
 * this object.
 */
using System.Collections;
using Core;
using Core.Analytics;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>The town's button for the offer wall. It is offered for a few minutes a day, and goes when it has been pressed.</summary>
public class OfferWallMap : MapButton
{
    /// <summary>The preference that says whether this run of the program has reported the button.</summary>
    public const string AnalyticsSentKey = "offerwallAnalyticsSent";

    private const double SecondsPerDay = 86400;

    private readonly OfferWallMapStateMachine _stateMachine = new();
    private float _offerwallUpdateInterval;
    private double _nextUpdateTime;
    private Routine? _delayedHide;
    private OfferwallOnMapState? _stateAsked;
    private bool _hasOffers;

    private static OfferwallSaveData Saved => OfferwallSaveData.Instance!;

    private static PexilRemoteConfig Config => PexilRemoteConfig.Instance;

    public void Initialize(DependencyContainer container)
    {
        if (!TryResolve(container)) return;
        _offerwallUpdateInterval = Config.OfferwallUpdateInterval;
        // Zero makes the first update due at once instead of after a full interval.
        _nextUpdateTime = 0;
    }

    /// <summary>Whether the wall is for this player, going by the day and by recent purchases. What it found is saved.</summary>
    public bool CheckStageAndPurchaseCondition()
    {
        int stage = _entityStats.StageNumberForOffers();
        // Stage 0 ends the check before anything is saved, so the saved fields keep their earlier
        // values.
        if (stage == 0) return false;
        double lastPurchase = Math.Max(0, AnalyticsSaveData.Instance?.lastPurchaseTime ?? 0);
        int purchases = AnalyticsSaveData.Instance?.inAppPurchases ?? 0;
        // Needs a purchase time and a purchase count above 0, unless forced. With a limit of 7
        // days, a purchase 6.9 days ago still makes a purchaser, and one exactly 7 days ago no
        // longer does.
        bool isPurchaser = Saved.forcePurchaser
            || (lastPurchase > 0 && purchases > 0 && (TimerUtil.Now - lastPurchase) / SecondsPerDay < Config.OfferwallDaysSinceLastPurchase);
        (Saved.isPurchaser, Saved.lastPurchaseTime, Saved.currentStage, Saved.purchaseCount) = (isPurchaser, lastPurchase, stage, purchases);
        // The two groups are switched on separately. forceNonPurchaser opens the second way even
        // to a purchaser, but neither way gets round the minimum stage.
        return stage >= Config.OfferwallLevel
            && ((Config.OfferwallShowToPurchasers && isPurchaser) || (Config.OfferwallShowToNonPurchasers && (!isPurchaser || Saved.forceNonPurchaser)));
    }

    public override void ShowButton(string source)
    {
        // The preference is read on each call, so the offer is reported once and then not again
        // while the stored number stays 1.
        Saved.isAnalyticsSent = Preferences.GetNumber(AnalyticsSentKey) == 1;
        if (!Saved.isAnalyticsSent)
        {
            AnalyticsMediator.Report(platform => platform.OnOfferwallMapOffered());
            Preferences.SetNumber(AnalyticsSentKey, 1);
        }
        base.ShowButton(source);
        Saved.offerwallAlreadyShown = true;
        HideButtonWithDelay(Config.OfferwallHideAfterShowOnMap, "time is up");
    }

    /// <summary>Takes the place of an earlier delay.</summary>
    public void HideButtonWithDelay(float seconds, string source)
    {
        StopRoutine(_delayedHide);
        _delayedHide = StartRoutine(Steps());

        IEnumerator Steps()
        {
            // A delay of 0 or less skips the wait.
            if (seconds > 0) yield return new WaitSeconds(seconds);
            HideButton(source);
        }
    }

    public void ShowOfferwall()
    {
        if (GoogleTestLab.IsInTestLab) return;
        AnalyticsMediator.Report(platform => platform.OnOfferwallMapViewed());
        // Replaces the hide that ShowButton scheduled, so that only the delay for a press still
        // counts.
        HideButtonWithDelay(Config.OfferwallHideAfterClick, "pressed");
        Saved.offerwallOnHideButtonClicked = true;
        App.OpenAddress(OfferWallPage.Address);
        _screenManager.ShowModal<OffersPendingModal>(forceToTopOfQueue: true);
    }

    protected override void OnPressed() => ShowOfferwall();

    protected override void OnCreated()
    {
        base.OnCreated();
        _stateMachine.Initialize();
    }

    protected override void OnFrame()
    {
        // Does nothing during an event, before the next update is due, or while there is no save.
        // The last test must stay ahead of the code below, because Saved assumes that a save
        // exists.
        if (_entityStats is not { IsInEvent: false } || GameTime.NowPrecise <= _nextUpdateTime || OfferwallSaveData.Instance is null) return;
        _nextUpdateTime = GameTime.NowPrecise + _offerwallUpdateInterval;
        _stateMachine.UpdateState();
        // Comparing with _stateAsked keeps this to one request per change of state. It isn't
        // awaited: _hasOffers is false until the answer comes, so the button is normally hidden in
        // this update and can return at the next one, an interval later.
        if (_stateMachine.CurrentState != _stateAsked) AskWhatIsLeft().DoNotAwait();
        Saved.canShow = CheckStageAndPurchaseCondition();
        if (Config.OfferwallForceHide || !Saved.canShow || !_hasOffers) HideButton("not for this player");
        else FollowState();
    }

    /// <summary>The player may have done all there is since the button was last on offer.</summary>
    private async Task AskWhatIsLeft()
    {
        (_stateAsked, _hasOffers) = (_stateMachine.CurrentState, false);
        _hasOffers = await OfferWallPage.HasOffers();
    }

    private void FollowState()
    {
        // Forcing overrides the state, but not the checks in OnFrame, which have already passed by
        // now.
        if (Saved.forceOfferwallShow)
        {
            (Saved.offerwallOnHideButtonClicked, Saved.offerwallLastShownTime) = (false, TimerUtil.Now);
            ShowButton("forced");
            return;
        }
        // The cases test the type of the state. DefaultState, or no state yet, falls to the last
        // one, which reactivates the parent directly: going through ShowButton would also start a
        // new delayed hide.
        switch (_stateMachine.CurrentState)
        {
            case FirstLaunch or OnAutoShow:
                ShowButton("offered");
                break;
            case OnHideButtonClicked or OnAutoHide:
                HideButton("resting");
                break;
            default:
                // The program was started while the button was on offer.
                if (Saved.offerwallAlreadyShown) Parent.SetActive(true);
                break;
        }
    }
}
