using System.Numerics;

namespace UI.Modals;

/// <summary>Points at the icon of a type of promotion that the player hasn't met. The icon is gone when the promotions change meanwhile.</summary>
public class PromoIntroModal : OneTapIntroductionModal
{
    public void SetPromo(PromotionIconDisplay promotionIconDisplay) => PointAt(promotionIconDisplay.openButton, Vector2.Zero, flipped: false);
}
