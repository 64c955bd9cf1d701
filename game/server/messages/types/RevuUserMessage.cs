using Core;
using Core.Analytics;
using Veltrane;

namespace Server;

/// <summary>The offer wall credits an offer, or takes a credit back.</summary>
public class RevuUserMessage : OfferUserMessage
{
    private const string Wall = "revu";

    /// <summary>The hard currency that was credited.</summary>
    public int currency;

    /// <summary>In US dollars.</summary>
    public float revenue;
    public string offer_id = "";
    public string offer_name = "";

    protected override void Grant(CurrencyUpdateAmount reward, ICurrencyManager currencies, ScreenManager screens)
    {
        if (reward.currencyAmount is < 0 or double.NaN)
        {
            AnalyticsMediator.Report(platform => platform.OnOfferwallReversal(Wall, offer_id, offer_name, currency, revenue));
            return;
        }
        base.Grant(reward, currencies, screens);
        AnalyticsMediator.Report(platform => platform.OnOfferwallCredited(currency, revenue));
        AnalyticsMediator.Report(platform => platform.OnOfferwallRevenue(Wall, offer_id, offer_name, revenue));
    }
}
