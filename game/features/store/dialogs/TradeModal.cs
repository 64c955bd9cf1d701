using Veltrane;

namespace UI.Modals;

/// <summary>Asks the player about the trade on offer.</summary>
[Unfinished("the whole dialog")]
public class TradeModal : Modal
{
    public TradeService? TradeService { get; private set; }

    public Trade? Trade { get; private set; }

    public void SetTrade(TradeService tradeService, Trade trade) => (TradeService, Trade) = (tradeService, trade);
}
