using Core;
using Localization;
using Veltrane;

namespace UI;

/// <summary>What the screens and dialogs about upgrades ask of a card, and how they word it.</summary>
internal static class UpgradeFacts
{
    /// <summary>Multipliers that are closer than this count as the same.</summary>
    private const float LeastChange = 0.01f;

    public static IModifierData[] Modifiers(IUpgradeableCurrency card) => card.modifierDataCollection.modifierDatas;

    /// <summary>The modifier that the card is known by.</summary>
    public static IModifierData MainModifier(IUpgradeableCurrency card) => Modifiers(card)[0];

    /// <summary>Name and icons of what a person or a collector improves.</summary>
    public static ModifierCategoryVisualData ModifierLook(IUpgradeableCurrency card) => card.GetVisuals<CharacterVisualData>()!.ModifierVisuals;

    public static ModifierCategoryVisualData? CategoryLook(IModifierData modifier) => (modifier.modifierCategoryData as ModifierCategoryData)?.GetVisuals();

    /// <summary>What the next level takes: first the cards, then the soft currency.</summary>
    public static UpgradeRequirement[] Requirements(IUpgradeableCurrency card) => card.GetLevelUpgradeData(card.currentLevel)?.upgradeRequirements ?? [];

    public static bool Differ(double one, double other) => Math.Abs(one - other) > LeastChange;

    public static string Multiplier(double amount) => "x" + Translator.AbbreviateNumberShortClean(Math.Round(amount, 2));

    /// <summary>A multiplier behind the icon of what it multiplies.</summary>
    public static string Boost(IModifierData modifier, double amount) => SpriteTag.Of(CategoryLook(modifier)?.InlineSprite) + Multiplier(amount);

    public static bool IsPower(IModifierData modifier) => modifier.modifierCategoryId.Contains("power");

    /// <summary>Null when the loaded content has no such business.</summary>
    public static IGeneratorVisualData? TargetLook(IModifierData modifier, IStaticDataManager staticData) =>
        modifier.modifiableId is { } id && staticData.HasData<IGeneratorData>(id) ? staticData.GetData<IGeneratorData>(id)!.GetVisuals() : null;

    /// <summary>Whom the modifier helps.</summary>
    public static string TargetName(IModifierData modifier, IStaticDataManager staticData) => modifier.affectAll
        ? Translator.Phrase(IsPower(modifier) ? "generic_kegpower_label" : "generic_allbusinesses_label")
        : TargetLook(modifier, staticData)?.CurrencyName ?? "";

    /// <summary>
    /// Why the card helps nobody any more, however good it gets: the last day has no evening, and some shops stay shut. That is told from the evening before
    /// on. Null while it helps.
    /// </summary>
    private static string? LastWord(IUpgradeableCurrency card, DependencyContainer container)
    {
        var stats = container.Resolve<EntityStats>();
        IModifierData modifier = MainModifier(card);
        if (IsPower(modifier)) return stats.CurrentStageIndex < stats.MaxStageIndex ? null : Translator.Phrase("upgrade_no_evenings");
        if (TargetLook(modifier, container.Resolve<IStaticDataManager>()) is not { } shop) return null;
        if (stats.NextStageIndexOf(modifier.modifiableId!) is null) return Translator.PhraseVar("upgrade_shop_stays_shut", shop.CurrencyName);
        return stats.IsNextStageDue && stats.NextStageIndexOf(modifier.modifiableId!, afterCurrent: true) is null
            ? Translator.PhraseVar("upgrade_shop_shuts_tonight", shop.CurrencyName) : null;
    }

    /// <summary>Shows the label with the card's <see cref="LastWord"/>, or hides it.</summary>
    public static void ShowLastWord(this Label label, IUpgradeableCurrency? card, DependencyContainer container)
    {
        string? lastWord = card is null or { isMaxLevel: true } ? null : LastWord(card, container);
        label.Object.SetActive(lastWord is not null);
        label.Text = lastWord ?? "";
    }

    /// <summary>Whether one of the crates that the store has now can hold the card: many people only come for a goal.</summary>
    public static bool IsInCoolers(ICurrency card, DependencyContainer container)
    {
        var stats = container.Resolve<EntityStats>();
        var rewards = container.Resolve<IRewardManager>();
        IEnumerable<string?> crates = stats.CurrentStage!.stageData.purchaseRewards.Select(crate => crate.rewardId).Append(stats.StoreCoolerTimedReward?.timedRewardData.rewardId);
        return crates.OfType<string>().Any(crate => rewards.GetReward(crate)?.CalculateValidRewardCurrencies().ContainsKey(card.currencyData.id) == true);
    }
}
