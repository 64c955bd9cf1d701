namespace Veltrane;

/// <summary>The trade on offer and when the next one may come.</summary>
public class TradeSaveData
{
    /// <summary>In seconds since 1970; 0 = at once.</summary>
    public double tradeActiveTime;

    /// <summary>Empty while no trade is on offer.</summary>
    public string tradeInputCurrencyId = "";
    public double tradeInputCurrencyAmount;
    public string tradeOutputCurrencyId = "";
    public double tradeOutputCurrencyAmount;

    public void SetLastTrade(Trade trade)
    {
        tradeInputCurrencyId = trade.InputAmount.currencyId;
        tradeInputCurrencyAmount = trade.InputAmount.currencyAmount;
        tradeOutputCurrencyId = trade.OutputAmount.currencyId;
        tradeOutputCurrencyAmount = trade.OutputAmount.currencyAmount;
    }

    public Trade LoadLastTrade() => new(
        new CurrencyAmount(tradeInputCurrencyId, tradeInputCurrencyAmount),
        new CurrencyAmount(tradeOutputCurrencyId, tradeOutputCurrencyAmount));

    public void ClearLastTrade()
    {
        tradeInputCurrencyId = "";
        tradeInputCurrencyAmount = 0;
        tradeOutputCurrencyId = "";
        tradeOutputCurrencyAmount = 0;
    }

    /// <summary>Seconds until a trade may be offered; negative once that time has passed.</summary>
    public float RemainingTime() => (float)(tradeActiveTime - TimerUtil.Now);
}
