using Services.StoreService;
using Veltrane;

namespace UI.Modals;

[Unfinished("a time skip that the player holds can't be used")]
public class UseTimeSkipModal : Modal, IProcessTimeSkipModal
{
    public void Initialize(SkipTimeOption option, CurrencyDataAsset currencyType, CurrencyManuallySprayedEvent? sprayEvent, bool isComplete, string currencyAmountLabel)
    {
    }
}
