using Localization;
using UI.Modals;
using Veltrane;

namespace UI.Screens;

/// <summary>Covers the way into a timed event and back. Cancelling it leads to the main game.</summary>
public class EventLoadingScreen : ContentLoadingScreen
{
    [Authored]
    private Picture _loadingHeroImage = null!;

    private IEventCalendarItem? _eventCalendarItem;
    private bool _isEnteringEvent;

    /// <summary>Set when the content has loaded. The screen also goes when the entry fails, and when the program ends.</summary>
    public bool HasArrived { get; set; }

    public void SetEvent(IEventCalendarItem eventCalendarItem)
    {
        _eventCalendarItem = eventCalendarItem;
        _title.Text = eventCalendarItem.LocalizedTitle ?? "";
        EventPreviewVisualData looks = VisualDataManager.Instance.GetPreviewData(eventCalendarItem.ContentInfo.visualDataId ?? "");
        if (looks.loadingBackground.Exists) _loadingBackgroundImage.Sprite = looks.loadingBackground;
        if (looks.loadingHeroImage.Exists) _loadingHeroImage.Sprite = looks.loadingHeroImage;
    }

    /// <param name="isEnteringEvent">False on the way back.</param>
    public void IsEnteringEvent(bool isEnteringEvent)
    {
        _isEnteringEvent = isEnteringEvent;
        _progressMessageDisplay.Text = Translator.Phrase(
            isEnteringEvent ? "eventloadingscreen_enteringmessage" : "eventloadingscreen_leavingmessage");
    }

    public override void OnCancelClicked()
    {
        _isEnteringEvent = false;
        TellCancelled(_eventCalendarItem);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _isEnteringEvent = false;
    }

    protected override void OnDisabled()
    {
        if (HasArrived && !Scenes.AreLeaving && _isEnteringEvent && !PlayerSaveState.Instance.Root.EventSave.EventTipsSeen && _screenManager.Exists())
            _screenManager.ShowModal<EventTipsModal>(forceToTopOfQueue: false);
    }
}
