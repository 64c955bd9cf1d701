using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Shows an amount of one currency, and lets it fly to the header when the player closes the dialog.</summary>
public abstract class CurrencyReceiptModal : NoticeModal
{
    private const int NumberNameSize = 60;

    [Authored]
    private Picture _currencyImage = null!;

    [Authored]
    private Label _currencyText = null!;

    protected string _currencyId = "";
    protected double _currencyAmount;
    protected string _source = "";
    private ICurrency? _currency;

    /// <param name="source">What the amount is booked under.</param>
    public virtual void SetReward(string currencyId, double currencyAmount, string source)
    {
        (_currencyId, _currencyAmount, _source) = (currencyId, currencyAmount, source);
        _currency = DependencyContainer.Resolve<ICurrencyManager>().GetCurrency(currencyId);
        if (_currency?.GetVisuals() is { } visuals) _currencyImage.Sprite = IconOf(visuals);
        _currencyText.Text = "+" + Translator.AbbreviateNumber(currencyAmount, NumberNameSize);
    }

    protected virtual Sprite? IconOf(ICurrencyVisualData visuals) => visuals.IconReward;

    protected override void OnAcknowledged()
    {
        if (_currency is not null) DependencyContainer.Resolve<IActionManager>().Spray(_currency, _currencyAmount, _source, PositiveButton!.Node.Center());
        Close();
    }
}
