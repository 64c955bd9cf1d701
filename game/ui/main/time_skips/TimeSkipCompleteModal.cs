using Core;
using Services.StoreService;
using Veltrane;

namespace UI.Modals;

/// <summary>Tells what a time skip earned. The store has paid it already.</summary>
public class TimeSkipCompleteModal : TimeSkipModal
{
    [Authored]
    private Picture _payoutIcon = null!;

    public void Initialize(SkipTimeOption skipTimeOption, CurrencyManuallySprayedEvent? sprayEvent, CurrencyDataAsset currencyType, bool isComplete)
    {
        Present(skipTimeOption, currencyType, sprayEvent, isComplete);
        _payoutIcon.Sprite = DependencyContainer.Resolve<EntityStats>().GameCurrency?.GetVisuals()?.IconReward;
    }
}
