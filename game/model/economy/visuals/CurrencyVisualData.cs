/*
 * Holds a currency's name, sprites and purchase tiers. Create reads a record from table rows
 * through ReadTabular, which subclasses extend with their own columns, and Override lays an
 * event's record over it. NameAfter and GetPurchaseTier choose a text or a tier by amount.
 */
using Localization;

namespace Veltrane;

public class CurrencyVisualData : VisualRecord, ICurrencyVisualData
{
    private string _id = "";

    [Phrase]
    private string? currencyName;
    private Named<Sprite> _spriteAsset;
    private Named<Sprite> _disabledSpriteAsset;
    private Named<Sprite> _rewardSpriteAsset;
    private Named<Sprite> _iconSmall;
    private Named<Sprite> _iconMedium;
    private Named<Sprite> _iconLarge;
    private Named<Sprite> _iconReward;
    private Named<Sprite> _iconCard;
    private PurchaseTier[] _purchaseTiers = [];

    public override string id => _id;

    public string CurrencyName => Translator.Phrase(currencyName ?? "");

    public string? SpriteAsset => _spriteAsset.Name;

    public string? DisabledSpriteAsset => _disabledSpriteAsset.Name;

    public string? RewardSpriteAsset => _rewardSpriteAsset.Name;

    public Sprite? IconSmall => _iconSmall;

    public Sprite? IconMedium => _iconMedium;

    public Named<Sprite> IconLarge => _iconLarge;

    public Sprite? IconReward => _iconReward;

    public Sprite? iconCard => _iconCard;

    public PurchaseTier[] PurchaseTiers => _purchaseTiers;

    public static CurrencyVisualData Create(IEnumerable<KeyValuePair<string, string>> rows)
    {
        var visuals = new CurrencyVisualData();
        visuals.ReadTabular(new TabularRow(rows));
        return visuals;
    }

    /// <summary>
    /// Only exactly 1 asks for the phrase whose key ends in _one, with the usual name to fall back
    /// on; 0 and 1.5 get the usual name.
    /// </summary>
    public string NameAfter(double amount) => amount == 1 ? Translator.PhraseOr(currencyName + "_one", CurrencyName) : CurrencyName;

    /// <summary>
    /// Needs at least one tier, and rising amounts: with 10, 50 and 100, an amount of 30 gets the
    /// tier of 50, and 500 gets that of 100.
    /// </summary>
    public PurchaseTier GetPurchaseTier(double amount)
    {
        foreach (var tier in _purchaseTiers)
            if (tier.amount >= amount) return tier;
        return _purchaseTiers[^1];
    }

    public override void Override(IVisualData overrideVisuals)
    {
        var other = (CurrencyVisualData)overrideVisuals;
        // Only null counts as unset here; an empty key replaces the own one.
        currencyName = other.currencyName ?? currencyName;
        _spriteAsset = Prefer(other._spriteAsset, _spriteAsset);
        _disabledSpriteAsset = Prefer(other._disabledSpriteAsset, _disabledSpriteAsset);
        _rewardSpriteAsset = Prefer(other._rewardSpriteAsset, _rewardSpriteAsset);
        _iconSmall = Prefer(other._iconSmall, _iconSmall);
        _iconMedium = Prefer(other._iconMedium, _iconMedium);
        _iconLarge = Prefer(other._iconLarge, _iconLarge);
        _iconReward = Prefer(other._iconReward, _iconReward);
        _iconCard = Prefer(other._iconCard, _iconCard);
        // Tiers are matched by position and their number stays the same: three own tiers under two
        // of the event's give the event's two and the own third. Negative amounts become 0 and
        // banner messages are emptied, also for own tiers that remain.
        _purchaseTiers =
        [
            .. _purchaseTiers.Select((tier, i) => i < other._purchaseTiers.Length ? other._purchaseTiers[i] : tier)
                .Select(tier => tier with { amount = Math.Max(tier.amount, 0), bannerMessage = "" }),
        ];
    }

    protected virtual void ReadTabular(TabularRow row)
    {
        // Comes before the tiers because they depend on the id. Without an id column, a
        // genericName of Gold gives gold_visuals.
        _id = row["Currency ID"] ?? $"{row["genericName"]}_visuals".ToLowerInvariant();
        _spriteAsset = new Named<Sprite>(row["Sprite Asset"]);
        _disabledSpriteAsset = new Named<Sprite>(row["Disabled Sprite Asset"]);
        _rewardSpriteAsset = new Named<Sprite>(row["Reward Sprite Asset"]);
        currencyName = row["Currency Name (loc key)"] ?? row["assetName"];
        // Takes the first, third and fifth name: "a, b, c, d, e" gives a, c and e. With fewer than
        // five, or an id without "soft" in lower case, the tiers stay as they are.
        if (_id.Contains("soft") && row["Purchase Tiers"]?.Split(',') is { Length: >= 5 } tiers)
            _purchaseTiers = [.. new[] { tiers[0], tiers[2], tiers[4] }.Select(name => new PurchaseTier { displayName = name.Trim() })];
    }
}
