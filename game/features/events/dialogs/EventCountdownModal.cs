using System.Collections;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>
/// A dialog that bears the event's name, and counts down in its subtitle for as long as it is seen. Left open until another event
/// has taken the calendar's place, it closes.
/// </summary>
public abstract class EventCountdownModal : FramedEventModal
{
    private static readonly WaitSeconds Second = new(1);

    private Routine? _countdownRoutine;
    private IEventCalendarItem? _event;
    private bool _initialized;

    public sealed override void Initialize()
    {
        base.Initialize();
        _event = CurrentEvent;
        _eventModal.SetTitle(_event?.LocalizedTitle);
        Fill();
        _initialized = true;
        if (Object.ActiveInTree) OnVisible();
    }

    /// <summary>Binds the buttons and sets the texts.</summary>
    protected abstract void Fill();

    /// <summary>Called at once and then every second, until it gives false.</summary>
    protected abstract bool Tick(IEventCalendarItem item);

    /// <summary>Called each time the dialog comes into view.</summary>
    protected virtual void OnVisible()
    {
        StopRoutine(_countdownRoutine);
        _countdownRoutine = StartRoutine(CountDown());
    }

    protected sealed override void OnEnabled()
    {
        base.OnEnabled();
        if (_initialized) OnVisible();
    }

    private IEnumerator CountDown()
    {
        while (CurrentEvent is null || CurrentEvent == _event)
        {
            if (_event is null || !Tick(_event)) yield break;
            yield return Second;
        }
        Close();
    }
}
