using Core;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>Takes the player home from an event that has ended. Goals that were reached are paid first: there is no coming back for them.</summary>
public class EventCompleteModal : FramedEventModal
{
    [Authored]
    private Picture _eventHeroImage = null!;

    [Authored]
    private Button _yesButton = null!;

    public override void Initialize()
    {
        base.Initialize();
        _yesButton.Clicked.Add(OnYesButton);
        _eventModal.SetTitle(CurrentEvent?.LocalizedTitle);
        _eventHeroImage.ShowIfAny(CurrentEvent?.Preview().loadingHeroImage.Asset);
        DependencyContainer.Resolve<IContent>().currentStage?.ClaimReadyGoals();
    }

    public void OnYesButton()
    {
        DependencyContainer.Resolve<ContentLoader>().LoadMainGameFromEvent(CurrentEvent).DoNotAwait();
        Close();
    }
}
