using Core;
using Veltrane;

namespace UI;

/// <summary>A state of the offer wall's button.</summary>
public abstract class OfferwallOnMapState
{
    private OfferWallMapStateMachine _stateMachine = null!;

    protected static OfferwallSaveData Saved => OfferwallSaveData.Instance!;

    protected static double Now => TimerUtil.Now;

    /// <summary>Seconds since the button was last offered; 0 if it never was.</summary>
    protected static double Elapsed => Saved.offerwallLastShownTime > 0 ? Now - Saved.offerwallLastShownTime : 0;

    public void Initialize(OfferWallMapStateMachine stateMachine) => _stateMachine = stateMachine;

    public abstract bool CanEnter();

    public void Enter()
    {
        _stateMachine.CurrentState = this;
        OnEnter();
    }

    protected virtual void OnEnter()
    {
    }
}

/// <summary>Nothing has been decided yet.</summary>
public class DefaultState : OfferwallOnMapState
{
    public override bool CanEnter() => true;
}

/// <summary>Offered for the first time. Its minutes only count from the day on which it can be seen.</summary>
public class FirstLaunch : OfferwallOnMapState
{
    public override bool CanEnter() => Saved.offerwallLastShownTime == 0;

    protected override void OnEnter()
    {
        int stage = PexilLoader.Instance.DependencyContainer!.TryResolveNullable<EntityStats>().StageNumberForOffers();
        if (stage >= PexilRemoteConfig.Instance.OfferwallLevel) Saved.offerwallLastShownTime = Now;
    }
}

/// <summary>Offered again after its rest.</summary>
public class OnAutoShow : OfferwallOnMapState
{
    public override bool CanEnter() => Elapsed >= PexilRemoteConfig.Instance.OfferwallSecondsToShowAfterHiding && Saved.canShow;

    protected override void OnEnter() => (Saved.offerwallOnHideButtonClicked, Saved.offerwallLastShownTime) = (false, Now);
}

/// <summary>Rests, because the player pressed it.</summary>
public class OnHideButtonClicked : OfferwallOnMapState
{
    public override bool CanEnter() => Saved.offerwallOnHideButtonClicked;
}

/// <summary>Rests, because the player didn't press it in time.</summary>
public class OnAutoHide : OfferwallOnMapState
{
    public override bool CanEnter() => Elapsed >= PexilRemoteConfig.Instance.OfferwallHideAfterShowOnMap;
}
