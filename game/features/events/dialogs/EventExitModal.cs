using Core;
using Core.Services.EventLeaderboards;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>Asks whether to go home from an event, which goes on meanwhile.</summary>
public class EventExitModal : FramedEventModal
{
    [Authored]
    private Button stayButton = null!;

    [Authored]
    private Button leaveButton = null!;

    public override void Initialize()
    {
        base.Initialize();
        stayButton.Clicked.Add(Close);
        leaveButton.Clicked.Add(OnSwitchContentButton);
        _eventModal.SetTheme(VisualDataManager.Instance.GetColorTheme());
    }

    public void OnSwitchContentButton()
    {
        // The rank follows from the rates that were last told, and in town none can be.
        DependencyContainer.Resolve<EventLeaderboardsManager>().PushLeaderboard().DoNotAwait();
        DependencyContainer.Resolve<ContentLoader>().LoadMainGameFromEvent(CurrentEvent).DoNotAwait();
        Close();
    }
}
