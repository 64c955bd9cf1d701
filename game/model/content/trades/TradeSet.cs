/*
 * Turns trade rules into concrete trades and filters them by what the player has. Begin fills
 * Trades, which is empty before, by pairing each input currency of a rule with each output and
 * working out the amount received. The methods for valid trades check that list anew on each call,
 * so their results follow the player's balance, while the amounts stay as they were built.
 */
namespace Veltrane;

/// <summary>All trades of a content. Which of them can be offered depends on what the player has.</summary>
public class TradeSet(TradeSetParameters parameters)
{
    private readonly ICurrencyManager _currencyManager = parameters.currencyManager;
    private readonly IExchangeRate[] _exchangeRates = parameters.exchangeRates;

    public float Cooldown { get; } = parameters.cooldown;

    public TradeData[] tradeDatas { get; } = parameters.tradeDatas;

    public Trade[] Trades { get; private set; } = [];

    /// <summary>Makes the trades, once all currencies are there.</summary>
    public void Begin() => Trades = BuildTrades();

    public Trade[] GetTrades() => Trades;

    public Trade[] GetValidTrades() => Array.FindAll(Trades, IsValid);

    public Trade[] GetValidTradesWithInputTag(string tagId) => Array.FindAll(
        GetValidTrades(), trade => CurrencyOf(trade.InputAmount).ContainsTagOrRarity(tagId));

    public Trade[] GetValidTradesWithOutputTag(string tagId) => Array.FindAll(
        GetValidTrades(), trade => CurrencyOf(trade.OutputAmount).ContainsTagOrRarity(tagId));

    /// <summary>Whether the player could make the trade now. Cards can only be traded once they are owned.</summary>
    public bool IsValid(Trade trade) => trade.InputAmount.currencyId != trade.OutputAmount.currencyId
        && CanBeTraded(CurrencyOf(trade.InputAmount)) && CanBeTraded(CurrencyOf(trade.OutputAmount))
        && IsAffordable(trade);

    protected Trade[] BuildTrades()
    {
        List<Trade> trades = [];
        foreach (TradeData data in tradeDatas)
        {
            // The rule's rate must be among those passed in, as it is used for each pair below.
            IExchangeRate rate = GetExchangeRate(data.exchangeRateId)!;
            ICurrency[] outputs = _currencyManager.GetAllCurrenciesOfTagOrRarity(data.outputCurrencyTagId);
            foreach (ICurrency input in _currencyManager.GetAllCurrenciesOfTagOrRarity(data.inputCurrencyTagId))
            {
                var given = new CurrencyAmount(input.currencyData.id, data.inputAmount);
                // A currency that carries both tags is also paired with itself here; IsValid
                // filters that pair out later.
                foreach (ICurrency output in outputs)
                {
                    // Rounded up to a whole number, so a small positive result still pays 1: an
                    // input of 10 at a rate of 0.25 gives 2.5 and pays 3.
                    double received = Math.Ceiling(data.inputAmount * rate.GetRate(input, output));
                    trades.Add(new Trade(given, new CurrencyAmount(output.currencyData.id, received)));
                }
            }
        }

        // Rules with overlapping tags can give equal trades. Distinct compares them by value, so a
        // duplicate does not double the chance of being picked.
        return [.. trades.Distinct()];
    }

    protected bool IsAffordable(Trade trade) =>
        CurrencyOf(trade.InputAmount).Get() >= trade.InputAmount.currencyAmount;

    protected IExchangeRate? GetExchangeRate(string exchangeRateId) =>
        Array.Find(_exchangeRates, rate => rate.exchangeRateData.id == exchangeRateId);

    private static bool CanBeTraded(ICurrency currency) =>
        currency is not IUpgradeableCurrency || (currency.available && currency.obtained);

    /// <summary>
    /// The ids in built trades came from the currency manager itself, so a result is expected for
    /// them.
    /// </summary>
    private ICurrency CurrencyOf(CurrencyAmount amount) => _currencyManager.GetCurrency(amount.currencyId)!;
}
