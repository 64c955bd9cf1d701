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
        AnalyticsMediator analytics = AnalyticsMediator.Instance;
        if (reward.currencyAmount is < 0 or double.NaN)
        {
            analytics.FireEvent(platform => platform.OnOfferwallReversal(Wall, offer_id, offer_name, currency, revenue), allowQueueing: false);
            return;
        }
        base.Grant(reward, currencies, screens);
        analytics.FireEvent(platform => platform.OnOfferwallCredited(currency, revenue), allowQueueing: false);
        analytics.FireEvent(platform => platform.OnOfferwallRevenue(Wall, offer_id, offer_name, revenue), allowQueueing: false);
    }
}
