using Services.StoreService;
using Veltrane;

namespace UI.Modals;

/// <summary>A dialog that asks whether to skip time.</summary>
public interface IProcessTimeSkipModal
{
    /// <param name="skipTimeOption">How long, and for what price.</param>
    /// <param name="currencyData">The item that stands for such a skip.</param>
    /// <param name="sprayEvent">The earnings of a skip that is complete.</param>
    /// <param name="isComplete">Whether the skip has been paid, and only its earnings are left to show.</param>
    /// <param name="currencyAmountLabel">How many of the item the player holds.</param>
    void Initialize(
        SkipTimeOption skipTimeOption, CurrencyDataAsset currencyData, CurrencyManuallySprayedEvent? sprayEvent, bool isComplete, string currencyAmountLabel);
}
