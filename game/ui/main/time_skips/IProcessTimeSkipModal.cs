using Services.StoreService;
using Veltrane;

namespace UI.Modals;

/// <summary>A dialog that offers a time skip, or shows what it earned.</summary>
public interface IProcessTimeSkipModal
{
    void Initialize(SkipTimeOption option, CurrencyDataAsset currencyType, CurrencyManuallySprayedEvent? sprayEvent, bool isComplete, string currencyAmountLabel);
}
