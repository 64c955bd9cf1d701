/*
 * Fill sets the buttons, banner, picture and texts once, from the calendar's current event, and
 * Tick then renews the subtitle every second through the base class's countdown.
 */
using Core;
using Core.Utils;
using Localization;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>Shows an event that can't be entered yet: because it hasn't begun, or because the player isn't far enough.</summary>
public class EventComingSoonModal : EventCountdownModal
{
    [Authored]
    private Button _otherCloseButton = null!;

    [Authored]
    private Picture _largeModalImage = null!;

    [Authored]
    private Label _description = null!;

    [Authored]
    private SceneObject _lockedBanner = null!;

    [Authored]
    private Label _unlockText = null!;

    protected override void Fill()
    {
        _eventModal.closeButton.Clicked.Add(Close);
        _otherCloseButton.Clicked.Add(Close);
        // The banner shows only while the player's condition is unmet; the unlock text is set
        // either way.
        _lockedBanner.SetActive(!DependencyContainer.Resolve<EntityStats>().LimitedEventUnlockConditionMet());
        _unlockText.Text = Translator.PhraseVar("eventcomingsoon_unlock_txt", PexilRemoteConfig.Instance.EventUnlockStage);
        _largeModalImage.ShowIfAny(CurrentEvent?.PromotionalImageTexture);
        _description.Text = CurrentEvent?.LocalizedDescription ?? "";
    }

    protected override bool Tick(IEventCalendarItem item)
    {
        // Counts to the start first, and to the end once the start has passed. After the end the
        // last subtitle stays, but true is still returned, so the base class keeps watching for
        // another event and can close the dialog.
        if (item.SecondsUntilStart > 0) Tell("eventcomingsoon_startsin_label", item.SecondsUntilStart);
        else if (item.SecondsUntilEnd > 0) Tell("eventcomingsoon_endsin_label", item.SecondsUntilEnd);
        return true;
    }

    private void Tell(string key, float seconds) => _eventModal.SetSubtitle(Translator.PhraseVar(key, TimeConverter.PrettyTime(seconds)));
}
