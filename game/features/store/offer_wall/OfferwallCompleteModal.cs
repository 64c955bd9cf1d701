using Veltrane;

namespace UI.Modals;

/// <summary>Shows what an offer brought. The player has it already.</summary>
public class OfferwallCompleteModal : CurrencyReceiptModal
{
    protected override Sprite? IconOf(ICurrencyVisualData visuals) => visuals.IconSmall;
}
