/*
 * Fills the rows of the dialog from two sources. The currency rows take their amounts from the
 * dictionary that the caller passes to Initialize, while the card rows take theirs from the
 * crate's own statistics by rarity. KeyOf finds the entry that belongs to a rarity, and Show
 * writes it into its row. Colours and the name come last, and only if the purchase has visuals.
 */
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Tells what a crate of the store can hold, and how likely each rarity is. What it can't hold stays as it was authored.</summary>
public class ProbabilityBreakdownModal : Modal
{
    [Authored]
    private Button cancelButton = null!;

    [Authored]
    private Label coolerNameDisplay = null!;

    [Authored]
    private ChanceRow softCurrency = null!;

    [Authored]
    private ChanceRow gameCurrency = null!;

    [Authored]
    private ChanceRow legendaryCards = null!;

    [Authored]
    private ChanceRow epicCards = null!;

    [Authored]
    private ChanceRow rareCards = null!;

    [Authored]
    private ChanceRow commonCards = null!;

    [Authored]
    private ChanceRow shopCards = null!;

    [Authored(Optional = true)]
    private CardCustomType customType;

    [Authored]
    private Picture titleBackgroundImage = null!;

    [Authored]
    private Picture backgroundImage = null!;

    [Authored]
    private Picture borderImage = null!;

    [Authored]
    private Picture currencyBackground = null!;

    [Authored]
    private Picture cardsBackground = null!;

    /// <param name="rewardData">The most of each currency, by rarity.</param>
    public void Initialize(
        PurchaseReward coolerData, IRewardManager rewardManager, ISharedContent sharedContent, IContent content, ICurrencyManager currencyManager,
        Dictionary<string, Dictionary<string, double>> rewardData)
    {
        base.Initialize();
        cancelButton.Clicked.Add(Close);
        ISharedContentData shared = sharedContent.SharedContentData;
        // The outer key is a rarity and the inner one a currency id. If either is missing,
        // ShowCurrency hides the row.
        ShowCurrency(softCurrency, currencyManager.GetCurrency(content.contentData.SoftCurrencyId)!, rewardData.GetValueOrDefault(shared.SoftCurrencyRarity));
        ShowCurrency(gameCurrency, currencyManager.GetCurrency(content.contentData.GameCurrencyId)!, rewardData.GetValueOrDefault(shared.GameCurrencyRarity));
        // Any other kind of reward, or none, leaves the card rows untouched.
        if (rewardManager.GetReward(coolerData.rewardId) is GachaReward crate) ShowCards(crate, shared, currencyManager);
        if (coolerData.GetVisuals() is { } looks) ShowLooks(looks);
    }

    private static void ShowCurrency(ChanceRow row, ICurrency currency, Dictionary<string, double>? amounts)
    {
        row.ShowCurrency(currency.GetVisuals()!);
        // The caller's figure is the most that the crate can give, and the row gets a fixed chance
        // of 1 with it.
        if (amounts is not null && amounts.TryGetValue(currency.currencyData.id, out double most)) row.ShowChance(Translator.AbbreviateNumberShort(most), 1);
        else row.Object.SetActive(false);
    }

    private void ShowCards(GachaReward crate, ISharedContentData shared, ICurrencyManager currencies)
    {
        // Both dictionaries are read with the same key below, so a key found in the chances must
        // have its maximum too.
        crate.CalculateStatsByRarity(out Dictionary<string, double> maximums, out Dictionary<string, double> chances);
        // The key is the rarity's own id if the crate draws by it, otherwise the first tag whose
        // cards all have that rarity, and null if there is neither.
        string? legendary = KeyOf(shared.CharacterRarityLegendary);
        legendaryCards.Object.SetActive(legendary is not null);
        Show(legendaryCards, legendary);
        // Unlike the legendary row, this one and the rare one are not hidden when their key is
        // null; they just keep their text.
        Show(epicCards, KeyOf(shared.CharacterRarityEpic));
        Show(rareCards, KeyOf(shared.CharacterRarityRare));
        string? common = KeyOf(shared.CharacterRarityCommon), shops = KeyOf(shared.GeneratorRarityCommon);
        // Common cards and shops decide together which rows are seen. With shops only, the common
        // row is hidden; with both, both show; with neither, the common row stays with its
        // authored text and the shop row goes.
        commonCards.Object.SetActive(common is not null || shops is null);
        shopCards.Object.SetActive(shops is not null);
        Show(commonCards, common);
        Show(shopCards, shops);

        // A crate may also draw by a tag that only cards of one rarity have.
        string? KeyOf(string rarityId) => chances.ContainsKey(rarityId)
            ? rarityId
            : chances.Keys.FirstOrDefault(tag => currencies.GetAllCurrenciesOfTagOrRarity(tag).All(card => card.rarityData.id == rarityId));

        void Show(ChanceRow row, string? key)
        {
            // The cast drops the fraction, so a maximum of 3.7 is shown as 3.
            if (key is not null) row.ShowChance($"{(int)maximums[key]}", chances[key]);
        }
    }

    private void ShowLooks(CoolerVisualData looks)
    {
        CoolerStoreTheme theme = looks.StoreTheme;
        coolerNameDisplay.Text = looks.name;
        theme.ChangeTitleBackground(titleBackgroundImage, customType);
        theme.ChangeBackground(backgroundImage, customType);
        theme.ChangeBorder(borderImage, customType);
        currencyBackground.Color = cardsBackground.Color = theme.lightningBorderColor;
        // Covers the hidden rows as well, so a new row has to be added to this list to get the
        // crate's colour.
        foreach (ChanceRow row in (ChanceRow[])[softCurrency, gameCurrency, legendaryCards, epicCards, rareCards, commonCards, shopCards])
            row.innerBorder.Color = theme.lightningBackgroundColor;
    }
}
