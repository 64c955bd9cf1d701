using System.Numerics;
using Core.Utils;
using Localization;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>A dialog on the way into an event. It closes when the event ends, and newcomers are shown the button that leads on.</summary>
public abstract class RunningEventModal : EventCountdownModal
{
    /// <summary>Low enough for the hand to keep off the words above the button.</summary>
    private static readonly Vector2 PointerOffset = new(-150, -14);

    [Authored]
    protected Button enterButton = null!;

    public override Button? PositiveButton => enterButton;

    public abstract void OnEnterButtonClicked();

    protected override void Fill()
    {
        _eventModal.closeButton.Clicked.Add(OnCloseButtonClicked);
        enterButton.Clicked.Add(OnEnterButtonClicked);
    }

    protected virtual void OnCloseButtonClicked() => Close();

    protected override bool Tick(IEventCalendarItem item)
    {
        float seconds = item.SecondsUntilEnd;
        if (seconds <= 0) Close();
        else _eventModal.SetSubtitle($"<#FFFFFF>{Translator.Phrase("event_endsin")} </color>{TimeConverter.PrettyTime(seconds)}");
        return seconds > 0;
    }

    protected override void OnVisible()
    {
        base.OnVisible();
        if (EventIntroModal.IsDue && !IsClosed && CurrentEvent is { SecondsUntilEnd: > 0 })
            _screenManager.ShowModal<EventIntroModal>(forceToTopOfQueue: false)?.SetEventButton(enterButton, PointerOffset, finalStep: true);
    }
}
