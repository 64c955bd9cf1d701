/*
 * Names the event that SetEvent is given, and its button opens the platform's store address and
 * closes the dialog.
 */
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Sends the player for the newer version of the game that an event needs.</summary>
public class UpdateRequiredEventModal : Modal
{
    [Authored]
    private Button _goToStoreButton = null!;

    [Authored]
    private Label _eventTitle = null!;

    [Authored(Optional = true)]
    private Picture? _eventPromotionalImage;

    public override void Initialize()
    {
        base.Initialize();
        _goToStoreButton.Clicked.Add(GoToStore);
    }

    public void SetEvent(IEventCalendarItem? item)
    {
        // A null event is allowed: the picture stays as authored and the title falls back to a
        // general phrase.
        _eventPromotionalImage?.ShowIfAny(item?.PromotionalImageTexture);
        _eventTitle.Text = item?.LocalizedTitle ?? Translator.Phrase("updaterequiredevent_defaulteventtitle");
    }

    private void GoToStore()
    {
        App.OpenAddress(GamePlatformSettings.Instance.AppStoreUrl);
        Close();
    }
}
