using Services.StoreService;
using Veltrane;

namespace UI.Modals;

/// <summary>Shows what a time skip would earn, and sells it for hard currency.</summary>
public class BuyTimeSkipModal : TimeSkipModal, IProcessTimeSkipModal
{
    [Authored]
    private Picture _iconDisplay = null!;

    [Authored]
    private Label _costDisplay = null!;

    public void Initialize(
        SkipTimeOption option, CurrencyDataAsset currencyType, CurrencyManuallySprayedEvent? sprayEvent, bool isComplete, string currencyAmountLabel)
    {
        Present(option, currencyType, sprayEvent, isComplete);
        _iconDisplay.Sprite = IconOf(currencyType);
        _costDisplay.Text = StoreText.HardPrice(option.Cost);
    }
}
