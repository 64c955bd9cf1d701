using Veltrane;

namespace Features.Cards;

/// <summary>A collector that can't be had yet; it looks like a character who can't.</summary>
public class CollectorCardDayLocked : Component
{
    public void Initialize(IUpgradeableCurrency currency, CollectorCardOptions options) => Get<CharacterCardDayLocked>()!.Initialize(currency, options);
}
