using Localization;
using UI.Modals;

namespace Features.NudgeFeature;

/// <summary>Says what the help is, and lets the player take it or leave it.</summary>
public class NudgePopupModal : Modal
{
    [Authored]
    private Label _title = null!;

    [Authored]
    private Label _body = null!;

    [Authored]
    private Button _continueButton = null!;

    private NudgeSettingsBase _nudgeSettings = null!;
    private NudgeButton _nudgeButton = null!;

    public override Button? PositiveButton => _continueButton;

    public void Initialize(NudgeSettingsBase nudgeSettings, NudgeButton nudgeButton)
    {
        base.Initialize();
        (_nudgeSettings, _nudgeButton) = (nudgeSettings, nudgeButton);
        _title.Text = Translator.Phrase(nudgeSettings.NudgePopupTitleKey);
        _body.Text = Translator.Phrase(nudgeSettings.NudgePopupDescriptionKey);
        _continueButton.Clicked.Add(Continue);
        _closeButton?.Clicked.Add(Reject);
    }

    private void Continue()
    {
        // A second tap in the same frame must not pay twice.
        _continueButton.Clicked.Clear();
        // Gone before the hint begins, which may look for a dialog to point at.
        Close();
        _nudgeButton.ClearNudgeButton();
        _nudgeSettings.OnNudgeTriggered?.Invoke();
    }

    private void Reject()
    {
        _nudgeSettings.OnNudgeRejected?.Invoke();
        Close();
    }
}
