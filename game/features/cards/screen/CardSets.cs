using Core;
using Veltrane;

namespace UI;

/// <summary>Chooses the cards that the people's screen lists. Each card comes once, at its first place.</summary>
internal static class CardSets
{
    private static readonly string[] RewardTags = ["shrd_gamepass_reward_tag", "shrd_event_reward_tag"];

    /// <summary>The cards of these tags and rarities.</summary>
    public static ICurrency[] Of(IEnumerable<string> tags, ICurrencyManager currencies) =>
        [.. tags.SelectMany(currencies.GetAllCurrenciesOfTagOrRarity).Distinct()];

    /// <summary>The cards that always matter, then, business by business, those that work there. Whoever comes on a later day isn't among them yet.</summary>
    public static ICurrency[] OfStage(IEnumerable<string> coreTags, ICurrencyManager currencies, EntityStats stats)
    {
        ICurrency[] rewards = Of(RewardTags, currencies);
        List<ICurrency> core = [.. Of(coreTags, currencies)], ofStage = [];
        foreach (IGenerator generator in InStageOrder(stats))
        {
            ofStage.AddRange(generator.characters.SelectMany(character => character.characterData.associatedUpgradeableCurrencyIds)
                .Select(id => currencies.GetCurrency(id)).OfType<ICurrency>());
            foreach (ICurrency reward in rewards)
            {
                if (reward.currencyData is not IUpgradeableCurrencyData card) continue;
                if (Array.Find(card.modifierDatas, modifier => modifier.affectAll || modifier.modifiableId == generator.generatorData.id) is { } helpful)
                    (helpful.affectAll ? core : ofStage).Add(reward);
            }
        }
        return [.. core.Union(ofStage).Where(card => card.available || card.obtained)];
    }

    private static IEnumerable<IGenerator> InStageOrder(EntityStats stats) => stats.CurrentStage!.stageData.generatorStageDatas
        .SelectMany(entry => stats.StageGenerators.Where(generator => generator.generatorData.id == entry.generatorId));
}
