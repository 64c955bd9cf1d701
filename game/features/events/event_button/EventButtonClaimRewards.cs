using UI.Modals.EventModals;

namespace UI.EventButton;

/// <summary>Offers what an ended event pays.</summary>
public class EventButtonClaimRewards : EventButtonBase
{
    public override void OnClick() => Open<EventClaimRewardsModal>();
}
