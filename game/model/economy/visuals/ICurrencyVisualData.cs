namespace Veltrane;

public interface ICurrencyVisualData
{
    string CurrencyName { get; }

    /// <summary>Name under which rich text shows the currency: a sprite tag with this name and index 0.</summary>
    string? SpriteAsset { get; }

    string? DisabledSpriteAsset { get; }

    string? RewardSpriteAsset { get; }

    Sprite? IconSmall { get; }

    Sprite? IconMedium { get; }

    /// <summary>Not part of the program: it is fetched when it is shown.</summary>
    Named<Sprite> IconLarge { get; }

    Sprite? IconReward { get; }

    Sprite? iconCard { get; }

    PurchaseTier[] PurchaseTiers { get; }

    /// <summary>The name that follows this amount: "1 Siesta", "2 Siestas".</summary>
    string NameAfter(double amount);

    /// <summary>The first tier that reaches the amount; the last one when none does.</summary>
    PurchaseTier GetPurchaseTier(double amount);
}
