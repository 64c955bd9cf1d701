/*
 * Builds the theme of a pass from its data: colours, background, the featured reward's picture and
 * the intro's texts. InitializeThemeAsync sets Theming only after the background download has
 * ended, so readers see the earlier value, at first null, until then.
 */
using Services.Images;
using Veltrane;

namespace Features.GamePass;

public class GamePassVisualDataProvider : IGamePassVisualDataProvider
{
    public GamePassTheming? Theming { get; private set; }

    public async Task InitializeThemeAsync(IGamePassDataObject gamePassData)
    {
        GamePassCompleteDataModel template = gamePassData.GetData<GamePassCompleteDataModel>();
        GamePassDataModel head = template.GamePassDataModel;
        Theming = new GamePassTheming
        {
            GradientColor1 = ColorOf(head.Colors?.GradientColor1),
            GradientColor2 = ColorOf(head.Colors?.GradientColor2),
            PremiumGradientColor = ColorOf(head.Colors?.DefaultColor),
            BackgroundImage = await DownloadBackground(head.SeasonPassBackground),
            RewardImage = FeaturedPicture(template),
            IntroLocKeys = head.ThemedIntroLocKeys,
        };
    }

    /// <summary>
    /// Digits that are missing or can't be parsed give white, so a theme has its colours even from
    /// incomplete data.
    /// </summary>
    private static Color ColorOf(string? digits) => Color.TryParse("#" + digits, out Color color) ? color : Color.White;

    /// <summary>
    /// Tiers count from 1: tier 3 is element 2, and tier 0 asks for element -1, which gives null
    /// instead of throwing.
    /// </summary>
    private static Named<Sprite>? FeaturedPicture(GamePassCompleteDataModel template) =>
        template.RewardsData.Tiers.ElementAtOrDefault(template.GamePassDataModel.FeaturedRewardTier - 1) is { } tier
            ? Running.Services.Resolve<ICurrencyManager>().GetCurrency(tier.PaidReward.Reward, silentFailure: true)?.GetVisuals()?.IconLarge
            : null;

    /// <summary>
    /// A failed download costs only the background: null lets the rest of the theme through, and
    /// GamePassBanner then keeps its own picture.
    /// </summary>
    private static async Task<Sprite?> DownloadBackground(string? address)
    {
        if (string.IsNullOrEmpty(address)) return null;
        try
        {
            return await Running.Services.Resolve<IImageDownloader>().DownloadImageAsync(address);
        }
        catch (Exception failure)
        {
            Debug.LogWarning("Could not download game pass background image :" + failure.Message);
            return null;
        }
    }
}
