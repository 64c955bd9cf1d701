using Core;
using Localization;
using Services.StoreService;
using Veltrane;

namespace UI.Modals;

/// <summary>Shows what a time skip would earn, and sells it for hard currency.</summary>
public class BuyTimeSkipModal : Modal, IProcessTimeSkipModal
{
    [Authored]
    private Label _payoutDisplay = null!;

    [Authored]
    private Picture _iconDisplay = null!;

    [Authored]
    private Label _costDisplay = null!;

    [Authored]
    private Button _purchaseButton = null!;

    [Authored(Optional = true)]
    private Button? _nopeButton;

    public override Button? PositiveButton => _purchaseButton;

    public override Button? NegativeButton => _nopeButton;

    /// <param name="isComplete">The time has been skipped already: the button only lets the earnings fly.</param>
    public void Initialize(
        SkipTimeOption option, CurrencyDataAsset currencyType, CurrencyManuallySprayedEvent? sprayEvent, bool isComplete, string currencyAmountLabel)
    {
        Initialize();
        var stats = DependencyContainer.Resolve<EntityStats>();
        _payoutDisplay.Text = StoreText.Sprite(stats.GameCurrency!.GetVisuals()!.RewardSpriteAsset)
            + Translator.AbbreviateNumberShort(stats.CalculateEarningsAt(option.TimeAmount));
        _iconDisplay.Sprite = stats.GetCurrency(currencyType.id)?.GetVisuals()?.IconReward;
        _costDisplay.Text = StoreText.HardPrice(option.Cost);
        _nopeButton?.Clicked.Add(Close);
        CloseAfter(_purchaseButton, () =>
        {
            if (isComplete) Spray(sprayEvent!, option);
            else DependencyContainer.Resolve<Store>().BuyTimeSkip(option, currencyType);
        });
    }

    private void Spray(CurrencyManuallySprayedEvent sprayEvent, SkipTimeOption option)
    {
        sprayEvent.location = _payoutDisplay.Node.Parent!.Center();
        sprayEvent.particleCount = option.ParticleCount;
        DependencyContainer.Resolve<IActionManager>().QueueEvent(sprayEvent);
    }
}
