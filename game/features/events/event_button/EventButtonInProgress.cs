using System.Numerics;
using Core;
using Core.Analytics;
using UI.Modals.EventModals;
using Veltrane;

namespace UI.EventButton;

/// <summary>Counts down to the event's end and leads into it. It is pointed out to players for whom events have just opened.</summary>
public class EventButtonInProgress : EventButtonCountdown
{
    [Authored]
    private Animator _animator = null!;

    /// <summary>Played for an event that the player has been in.</summary>
    [Authored]
    private string eventActiveState = "";

    public override void OnClick()
    {
        if (CurrentEvent is not { } item) return;
        if (item.HasLeaderboard()) Open<EventEnterMainModal>();
        else Open<EventEnterModal>();
    }

    public override void SetEvent(IEventCalendarItem item)
    {
        base.SetEvent(item);
        if (item.EventSettings.eventSettingsSavedData.offered) return;
        AnalyticsMediator.Report(platform => platform.OnEventOffered(item));
        item.EventSettings.SetEventOffered();
    }

    protected override float SecondsLeft(IEventCalendarItem item) => item.SecondsUntilEnd;

    protected override void OnStarted()
    {
        base.OnStarted();
        if (PlayerSaveState.Instance.Root.EventSave.ContentSavedData is { hasStarted: true } played && played.contentInfo.id == Item?.ContentInfo.id)
            _animator.Play(eventActiveState);

        if (!EventIntroModal.IsDue) return;
        if (Services.Resolve<EntityStats>().CurrentStageIndex + 1 <= PexilRemoteConfig.Instance.EventUnlockStage) this.OnceTownIsClear(Introduce);
        else PlayerSaveState.Instance.CurrentSave.EventIntroShown = true;
    }

    private void Introduce()
    {
        if (EventIntroModal.IsDue) Open<EventIntroModal>()?.SetEventButton(_button, Vector2.Zero, finalStep: false);
    }
}
