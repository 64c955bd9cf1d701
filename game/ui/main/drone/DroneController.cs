/*
 * Creates the town's drone and decides when it is visible. OnCreated fetches the services, the
 * unlock condition and the timed reward of the current content; SpawnDrone then makes the drone.
 * SetDroneState weighs reward, condition and video, and calls ShowDrone or HideDrone. It runs
 * after the spawn, on being enabled and when an event says that the reward or the video supply has
 * changed. A click on the drone opens RewardVideoModal.
 */
using Core;
using Core.Analytics;
using Core.Utils;
using Services.Advertising;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>Lets the drone hover while the content's timed reward is ready and there is a video to watch for it.</summary>
public class DroneController : Component
{
    private static readonly int Start = Animator.Id("start");

    [Authored]
    private AnchorHandler anchorHandler = null!;

    [Authored]
    private ActionItemManager actionItemManager = null!;

    /// <summary>Whether an arrow points to it while it is off the screen.</summary>
    [Authored(Optional = true)]
    private bool enableRedArrow;

    private DependencyContainer _container = null!;
    private EntityStats _entityStats = null!;
    private IAdvertisingManager _advertisingManager = null!;
    /// <summary>
    /// Stays null when the content names no timed reward; SetDroneState then hides the drone.
    /// </summary>
    private ITimedReward? _timedReward;
    private ICondition? _droneUnlockCondition;
    /// <summary>
    /// Null until SpawnDrone. Showing and hiding before that do nothing.
    /// </summary>
    private Drone? drone;

    /// <param name="dronePrefab">What the drone of the stage looks like.</param>
    public void SpawnDrone(Template dronePrefab)
    {
        // Created inactive, so that ShowDrone sees the change to visible, starts the animation and
        // reports the offer.
        drone = dronePrefab.Create<Drone>(Node, active: false);
        if (enableRedArrow) anchorHandler.AddAnchor(drone.Anchor);
        drone.Node.LocalPosition = default;
        drone.GetInChildren<Button>(inactive: true)!.Clicked.Add(OnClick);
        SetDroneState(urgentCheck: false);
    }

    public void SetDroneState(bool urgentCheck)
    {
        SmartLogger.Log("DroneController.SetDroneState - Checking if drone can be shown", SmartLoggerTags.AD_DEBUGGING);
        // A missing reward or condition counts as not ready. The video is asked about last, and
        // only if the other two hold, so no availability check is made for a drone that couldn't
        // appear anyway.
        if (_timedReward is { CanClaim: true } && _droneUnlockCondition is { ConditionMet: true } && _advertisingManager.IsRewardedVideoAvailable(urgentCheck))
            ShowDrone();
        else
            HideDrone();
    }

    public void ShowDrone()
    {
        if (!drone.Exists()) return;
        // Repeated calls while the drone is visible skip the start animation and the report, so
        // one appearance counts as one offer.
        if (!drone.Object.Active)
        {
            // The drone is still inactive here, so the search must include inactive objects.
            drone.GetInChildren<Animator>(inactive: true)?.SetTrigger(Start);
            drone.Object.SetActive(true);
            AnalyticsMediator.Report(platform => platform.OnAdOffer(_entityStats.PayoutRewardedVideoPlacementId));
        }
        if (enableRedArrow) actionItemManager.AddActionItem(drone.ActionItem);
    }

    public void HideDrone()
    {
        if (!drone.Exists()) return;
        drone.Object.SetActive(false);
        // Removed by its anchor, the same one that the drone's action item was built from.
        if (enableRedArrow) actionItemManager.RemoveActionItem(drone.Anchor);
    }

    protected override void OnCreated()
    {
        _container = PexilLoader.Instance.DependencyContainer!;
        _entityStats = _container.Resolve<EntityStats>();
        _advertisingManager = _container.Resolve<IAdvertisingManager>();
        _droneUnlockCondition = _entityStats.DroneUnlockCondition;
        if (_entityStats.CurrentContent?.contentData.TimedVideoRewardId is { Length: > 0 } id)
            _timedReward = _container.Resolve<ITimedRewardsManager>().GetTimedReward(id);
    }

    protected override void OnEnabled()
    {
        // Relies on OnCreated having set the container. The listeners last while this component is
        // enabled, which is why the state is checked again below.
        var bus = _container.Resolve<IActionManager>();
        this.ListenWhileEnabled<TimedRewardAvailableEvent>(bus, _ => SetDroneState(urgentCheck: true));
        this.ListenWhileEnabled<RewardedVideoAvailabilityChangedEvent>(bus, _ => SetDroneState(urgentCheck: true));
        // It heard nothing while another screen was shown.
        if (drone.Exists()) SetDroneState(urgentCheck: true);
    }

    private void OnClick() =>
        _container.Resolve<ScreenManager>().ShowModal<RewardVideoModal>(forceToTopOfQueue: false)?.Show(_entityStats.PayoutRewardedVideoPlacementId);
}
