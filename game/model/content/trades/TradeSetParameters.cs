namespace Veltrane;

/// <summary>What a <see cref="TradeSet"/> is made of.</summary>
public class TradeSetParameters
{
    public float cooldown { get; set; }

    public required TradeData[] tradeDatas { get; set; }

    public required ICurrencyManager currencyManager { get; set; }

    public required IExchangeRate[] exchangeRates { get; set; }
}
