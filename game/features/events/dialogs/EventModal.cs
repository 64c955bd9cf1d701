/*
 * Holds the title, subtitle, close button and two background colours that event dialogs share.
 * Dialogs set them through the methods here, and OnStarted fills in the colours if none were
 * given.
 */
using Core;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>The frame of an event's dialog, beside the dialog on the same object. Unless it is given colours, it takes the event's.</summary>
public class EventModal : Component
{
    [Authored]
    public Button closeButton = null!;

    [Authored]
    private Picture _modalBackground = null!;

    [Authored]
    private Picture _modalBackgroundHighlight = null!;

    [Authored(Optional = true)]
    private Label? _title;

    [Authored(Optional = true)]
    private Label? _subtitle;

    private bool _hasTheme;

    /// <summary>
    /// A frame without a title label ignores the call, and a null title empties the label.
    /// </summary>
    public void SetTitle(string? title) => _title?.Text = title ?? "";

    public void SetSubtitle(string subtitle) => _subtitle?.Text = subtitle;

    public void SetTheme(ColorTheme theme)
    {
        _hasTheme = true;
        _modalBackground.Color = theme.backgroundColor;
        _modalBackgroundHighlight.Color = theme.highLightColor;
    }

    protected override void OnStarted()
    {
        // Colours set before the start win; later calls to SetTheme still replace whatever is
        // chosen here.
        if (_hasTheme) return;
        IEventCalendar? calendar = PexilLoader.Instance.DependencyContainer?.TryResolveNullable<IEventCalendar>();
        // A running event goes before a completed one. With neither, the authored colours stay.
        if ((calendar?.CurrentEventCalendarItem ?? calendar?.CompletedEventCalendarItem) is { } item) SetTheme(item.Preview().ColorTheme);
    }
}
