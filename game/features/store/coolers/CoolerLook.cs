using Veltrane;

namespace UI;

/// <summary>The pictures of a tile or dialog that take a crate's colours, and the amounts that it promises.</summary>
public class CoolerLook
{
    public Picture cooler = null!;
    public Picture background = null!;
    public Picture lightning = null!;
    public Picture rewardBackground = null!;
    public CardCustomType customType = CardCustomType.Sprite;

    // Each stands in a row that is hidden when the crate has none of it.
    public Label cards = null!;
    public Label softCurrency = null!;
    public Label gameCurrency = null!;
    public Picture softCurrencyIcon = null!;
    public Picture gameCurrencyIcon = null!;

    public void Paint(CoolerVisualData visuals, Core.EntityStats stats)
    {
        CoolerStoreTheme theme = visuals.StoreTheme;
        cooler.Sprite = visuals.ImageLargeClosed;
        theme.ChangeBackground(background, customType);
        lightning.Color = theme.lightningColor;
        rewardBackground.Color = theme.infoBackgroundColor;
        cards.Color = softCurrency.Color = gameCurrency.Color = theme.rewardsTextColor;
        softCurrencyIcon.Sprite = stats.SoftCurrency!.GetVisuals()!.IconMedium;
        gameCurrencyIcon.Sprite = stats.GameCurrency!.GetVisuals()!.IconMedium;
    }

    public void Promise(CoolerContents contents)
    {
        Show(cards, contents.CardCount);
        Show(softCurrency, contents.SoftCurrency);
        Show(gameCurrency, contents.GameCurrency);
    }

    private static void Show(Label label, double? most)
    {
        label.Node.Parent!.Object.SetActive(most is not null);
        if (most is { } amount) label.Text = StoreText.UpTo(amount);
    }
}
