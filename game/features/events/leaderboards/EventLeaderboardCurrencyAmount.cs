/*
 * Pairs a currency's id with an amount, for a reward tier's list.
 */
namespace Core.Services.EventLeaderboards;

public class EventLeaderboardCurrencyAmount
{
    public string currencyId = "";
    public double currencyAmount;

    public override string ToString() => $"currency={currencyId} | amount={currencyAmount}";
}
