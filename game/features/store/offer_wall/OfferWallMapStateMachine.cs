namespace UI;

/// <summary>When the offer wall's button is on offer, and when it rests. It begins anew with each town, from what is saved.</summary>
public class OfferWallMapStateMachine
{
    public OfferwallOnMapState? CurrentState { get; set; }

    public DefaultState DefaultState { get; } = new();

    public FirstLaunch FirstLaunch { get; } = new();

    public OnAutoHide OnAutoHide { get; } = new();

    public OnAutoShow OnAutoShow { get; } = new();

    public OnHideButtonClicked OnHideButtonClicked { get; } = new();

    public void Initialize()
    {
        foreach (OfferwallOnMapState state in (OfferwallOnMapState[])[DefaultState, FirstLaunch, OnAutoHide, OnAutoShow, OnHideButtonClicked]) state.Initialize(this);
        DefaultState.Enter();
    }

    /// <summary>May pass through several states.</summary>
    public void UpdateState()
    {
        Leave(DefaultState, FirstLaunch, OnAutoShow, OnHideButtonClicked, OnAutoHide);
        Leave(FirstLaunch, OnHideButtonClicked, OnAutoHide);
        Leave(OnAutoHide, OnAutoShow);
        Leave(OnAutoShow, OnHideButtonClicked, OnAutoHide);
        Leave(OnHideButtonClicked, OnAutoShow);
    }

    /// <summary>If that is the current state, enters the first of the others that can be.</summary>
    private void Leave(OfferwallOnMapState state, params ReadOnlySpan<OfferwallOnMapState> successors)
    {
        foreach (OfferwallOnMapState next in successors)
        {
            if (CurrentState == state && next.CanEnter()) next.Enter();
        }
    }
}
