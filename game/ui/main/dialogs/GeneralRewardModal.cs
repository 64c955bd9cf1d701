/*
 * Shows a granted reward: Show fills in the texts, and Close sends the reward flying to the header
 * before the base class closes the dialog. The spray parameters link the two; they wait in a field
 * from Show until Close takes them. Without them the dialog closes with no spray.
 */
using System.Numerics;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Tells of a reward that has been granted, and lets it fly into the header when it closes.</summary>
public class GeneralRewardModal : Modal
{
    [Authored]
    private Label titleDisplay = null!;

    [Authored]
    private Label messageDisplay = null!;

    [Authored]
    private Label rewardAmountDisplay = null!;

    [Authored]
    private Label confirmButtonLabel = null!;

    [Authored]
    private Button confirmButton = null!;

    private SpriteSprayerParameters? _spriteSprayerParameters;

    public override Button? PositiveButton => confirmButton;

    /// <summary>A blank key leaves its text as it was authored.</summary>
    /// <param name="multiplier">Fills the message's placeholder.</param>
    public void Show(
        string? titleLocKey, string? messageLocKey, string rewardDisplay, SpriteSprayerParameters? spriteSprayerParameters,
        string? confirmButtonMessageLocKey, int multiplier)
    {
        // Null is allowed here and means that nothing flies when the dialog closes.
        _spriteSprayerParameters = spriteSprayerParameters;
        if (!string.IsNullOrWhiteSpace(titleLocKey)) titleDisplay.Text = Translator.Phrase(titleLocKey);
        if (!string.IsNullOrWhiteSpace(messageLocKey))
        {
            // A multiplier of 3 is put into the phrase; 0 or less shows the phrase without a value
            // and logs an error.
            messageDisplay.Text = multiplier < 1 ? Translator.Phrase(messageLocKey) : Translator.PhraseVar(messageLocKey, multiplier);
            if (multiplier < 1) Debug.Log("Error::GeReMo:MuMissing");
        }
        rewardAmountDisplay.Text = rewardDisplay;
        if (!string.IsNullOrWhiteSpace(confirmButtonMessageLocKey)) confirmButtonLabel.Text = Translator.Phrase(confirmButtonMessageLocKey);
    }

    public override void Close()
    {
        if (_spriteSprayerParameters is { } spray)
        {
            // Cleared before the spray, so that a second Close finds null and doesn't spray the
            // same reward again.
            _spriteSprayerParameters = null;
            DependencyContainer.Resolve<IActionManager>().Spray(spray.Currency, spray.Amount, spray.Source, confirmButton.Node.Position.AsVector2());
        }
        base.Close();
    }
}
