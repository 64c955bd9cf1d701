using System.Collections;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>A dialog that bears the event's name, and counts down in its subtitle for as long as it is seen.</summary>
public abstract class EventCountdownModal : FramedEventModal
{
    private static readonly WaitSeconds Second = new(1);

    private Routine? _countdownRoutine;
    private bool _initialized;

    public sealed override void Initialize()
    {
        base.Initialize();
        _eventModal.SetTitle(CurrentEvent?.LocalizedTitle);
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
        if (CurrentEvent is { } item) _countdownRoutine = StartRoutine(CountDown(item));
    }

    protected sealed override void OnEnabled()
    {
        base.OnEnabled();
        if (_initialized) OnVisible();
    }

    private IEnumerator CountDown(IEventCalendarItem item)
    {
        while (Tick(item)) yield return Second;
    }
}
