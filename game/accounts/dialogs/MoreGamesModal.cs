/*
 * Either game button runs Promote with an app id from the settings: it records an impression, has
 * the click attributed and opens the address that this returns. The modal stays open meanwhile,
 * and its own button closes it.
 */
using Platform.Attribution;
using Veltrane;

namespace UI.Modals;

/// <summary>Recommends two other games of the house.</summary>
public class MoreGamesModal : Modal
{
    private static readonly Dictionary<string, string> Parameters = new() { ["af_adset"] = "more_games" };

    [Authored] private Button _firstGameButton = null!;
    [Authored] private Button _secondGameButton = null!;
    [Authored] private Button _closeModal = null!;

    public override void Initialize()
    {
        base.Initialize();
        _firstGameButton.Clicked.Add(() => Promote(GameSettings.Instance.firstOtherGameAndroidId).DoNotAwait());
        _secondGameButton.Clicked.Add(() => Promote(GameSettings.Instance.secondOtherGameAndroidId).DoNotAwait());
        _closeModal.Clicked.Add(Close);
    }

    private static async Task Promote(string appId)
    {
        string campaign = GameSettings.Instance.crossPromotionCampaign;
        ICrossPromotion service = new LocalCrossPromotion(GameSettings.Instance.AddressMainSite);
        // The impression is recorded at the press, not when the modal appears, with the same
        // campaign and parameters as the click.
        service.RecordImpression(appId, campaign, Parameters);
        App.OpenAddress(await service.AttributeClickAsync(appId, campaign, Parameters));
    }
}
