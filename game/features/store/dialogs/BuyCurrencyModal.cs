namespace UI.Modals;

/// <summary>Asks whether the player wants a pack of the currency that upgrades cost.</summary>
public class BuyCurrencyModal : ConfirmModal
{
    [Authored]
    private Label _amountDisplay = null!;

    [Authored]
    private Picture _iconDisplay = null!;

    [Authored]
    private Label _costDisplay = null!;

    public event Action? OnConfirm;

    public override bool EndsWithEvent => true;

    public void Initialize(Sprite? icon, int amount, string currencyId)
    {
        Initialize();
        _amountDisplay.Text = $"x{amount}";
        _iconDisplay.Sprite = icon;
        CloseAfter(PositiveButton, () => OnConfirm?.Invoke());
    }

    /// <param name="cost">In hard currency.</param>
    public void ShowCost(double cost) => _costDisplay.Text = StoreText.HardPrice(cost);
}
