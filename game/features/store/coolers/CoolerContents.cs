using Core;
using Veltrane;

namespace UI;

/// <summary>The most that a crate can give, as things stand, and the cards that advertise it.</summary>
public class CoolerContents(IReward reward, EntityStats stats, object? context = null)
{
    /// <summary>With no more candidates than this, the plainer cards are shown too.</summary>
    private const int TooFew = 2;

    /// <summary>By rarity and currency.</summary>
    public Dictionary<string, Dictionary<string, double>> ByRarity { get; } = reward.CalculateRewardsByRarity(context);

    public int? CardCount => reward.rewardData is GachaRewardData { cardCountOverride: > 0 and var count } ? count : null;

    public double? SoftCurrency => MostOf(stats.SoftCurrencyRarity, stats.SoftCurrencyId!);

    public double? GameCurrency => MostOf(stats.GameCurrencyRarity, stats.GameCurrencyId!);

    /// <summary>For the crate's tile, shuffled.</summary>
    public List<ICurrency> CardsForTile() =>
        Candidates([stats.CharacterRarityEpic, stats.CharacterRarityRare, stats.GeneratorRarityCommon], [stats.CharacterRarityCommon]);

    /// <summary>For the dialog that sells it, shuffled. Here people come before businesses.</summary>
    public List<ICurrency> CardsForDialog() =>
        Candidates([stats.CharacterRarityEpic, stats.CharacterRarityRare], [stats.CharacterRarityCommon, stats.GeneratorRarityCommon]);

    private double? MostOf(string rarityId, string currencyId) =>
        ByRarity.TryGetValue(rarityId, out var amounts) && amounts.TryGetValue(currencyId, out double most) ? most : null;

    private List<ICurrency> Candidates(string[] rarities, string[] fallbacks)
    {
        List<ICurrency> cards = [.. rarities.SelectMany(CardsOf)];
        foreach (string rarity in fallbacks)
        {
            if (cards.Count <= TooFew) cards.AddRange(CardsOf(rarity));
        }
        cards.Shuffle();
        return cards;
    }

    private IEnumerable<ICurrency> CardsOf(string rarityId) => ByRarity.GetValueOrDefault(rarityId)?.Keys.Select(id => stats.GetCurrency(id)!) ?? [];
}
