using Veltrane;

namespace UI.Modals;

/// <summary>Welcomes a business that the player owns for the first time.</summary>
[Unfinished("the business and its card")]
public class NewBusinessModal : Modal
{
    [Authored]
    private Label _businessNameDisplay = null!;

    [Authored]
    private Picture _businessBadgeDisplay = null!;

    [Authored]
    private Button _continueButton = null!;

    public override Button? PositiveButton => _continueButton;

    /// <param name="upgradeableCurrency">The business's card.</param>
    public void Initialize(IUpgradeableCurrency upgradeableCurrency)
    {
        ICurrencyVisualData? visuals = upgradeableCurrency.GetVisuals();
        _businessNameDisplay.Text = visuals?.CurrencyName ?? "";
        _businessBadgeDisplay.Sprite = visuals?.IconMedium;
        _continueButton.Clicked.Add(Close);
    }
}
