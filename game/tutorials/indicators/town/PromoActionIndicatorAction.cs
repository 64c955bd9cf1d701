/*
 * Searches the main screen's children for a PromotionIconDisplay and offers its open button as the
 * control to point at.
 */
using Quarn.Implementation;
using UI;

namespace Veltrane;

/// <summary>Points at the first offer among the town's buttons.</summary>
public class PromoActionIndicatorAction : ActionIndicatorAction<PromoActionIndicatorActionData>
{
    public override string name => "Promo Action Indicator";

    /// <summary>
    /// Null when no such display is found.
    /// </summary>
    protected override Button? FindButton() => MainScreen!.GetInChildren<PromotionIconDisplay>()?.openButton;
}

public class PromoActionIndicatorActionData : IndicatorData<PromoActionIndicatorAction>;

public class PromoActionIndicatorActionDataAsset : PlotPointActionDataAsset<PromoActionIndicatorActionData>;
