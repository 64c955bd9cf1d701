using System.Collections;
using Core.Utils;
using Veltrane;

namespace UI.EventButton;

/// <summary>A view that counts down, once a second, while it is seen.</summary>
public abstract class EventButtonCountdown : EventButtonBase
{
    private static readonly WaitSeconds Second = new(1);

    [Authored]
    private Label _timer = null!;

    private Routine? _countdown;

    public override void SetEvent(IEventCalendarItem item)
    {
        base.SetEvent(item);
        if (Object.ActiveInTree) OnEnabled();
    }

    protected abstract float SecondsLeft(IEventCalendarItem item);

    protected override void OnEnabled()
    {
        StopRoutine(_countdown);
        if (Item is { } item) _countdown = StartRoutine(CountDown(item));
    }

    private IEnumerator CountDown(IEventCalendarItem item)
    {
        while (true)
        {
            _timer.Text = TimeConverter.PrettyTime(SecondsLeft(item));
            yield return Second;
        }
    }
}
