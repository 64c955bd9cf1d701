using Services.StoreService;
using Veltrane;

namespace UI.Modals;

[Unfinished("nothing shows that time was skipped")]
public class TimeSkippedInterstitialModal : Modal
{
    public void Initialize(SkipTimeOption option, CurrencyManuallySprayedEvent sprayEvent, CurrencyDataAsset currencyType)
    {
    }
}
