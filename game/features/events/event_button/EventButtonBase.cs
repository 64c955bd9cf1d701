using Core;
using UI.Modals;
using Veltrane;

namespace UI.EventButton;

/// <summary>One of the event button's views. A tap opens the dialog that belongs to it.</summary>
public abstract class EventButtonBase : Component
{
    [Authored]
    protected Button _button = null!;

    /// <summary>Shows the event's own picture, in views that have a place for it.</summary>
    [Authored(Optional = true)]
    private Picture? _icon;

    /// <summary>Null until the view has been given one.</summary>
    protected IEventCalendarItem? Item { get; private set; }

    protected static DependencyContainer Services => PexilLoader.Instance.DependencyContainer!;

    protected static IEventCalendarItem? CurrentEvent => Services.Resolve<IEventCalendar>().CurrentEventCalendarItem;

    public abstract void OnClick();

    public virtual void SetEvent(IEventCalendarItem item)
    {
        Item = item;
        _icon?.ShowIfAny(item.Preview().buttonImage);
    }

    protected static T? Open<T>() where T : Modal => Services.Resolve<ScreenManager>().ShowModal<T>(forceToTopOfQueue: false);

    protected override void OnStarted() => _button.Clicked.Add(OnClick);
}
