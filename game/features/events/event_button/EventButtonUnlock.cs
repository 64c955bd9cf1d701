/*
 * Writes the configured unlock stage into its label whenever it is enabled, and answers a click
 * with a modal.
 */
using Core;
using Localization;
using UI.Modals.EventModals;
using Veltrane;

namespace UI.EventButton;

/// <summary>Tells from which day on events can be entered.</summary>
public class EventButtonUnlock : EventButtonBase
{
    [Authored]
    private Label _buttonSeasonText = null!;

    [Authored(Optional = true), Phrase]
    private string _buttonSeasonTextLocKey = "eventbutton_season5";

    public override void OnClick()
    {
        // Without an event the click does nothing, yet TryInvoke still counts it as done.
        if (CurrentEvent is not null) Open<EventComingSoonModal>();
    }

    protected override void OnEnabled() => _buttonSeasonText.Text = Translator.PhraseVar(_buttonSeasonTextLocKey, PexilRemoteConfig.Instance.EventUnlockStage);
}
