using Veltrane;

namespace Core.Analytics;

/// <summary>One analytics service, with the catalogue of what is reported to it.</summary>
public abstract class AnalyticsPlatform
{
    public abstract void OnEventDictionary(string eventName, Dictionary<string, object?>? parameters);

    public virtual void OnBusinessOpen(string business_id) =>
        OnEventDictionary("business_open", new() { [nameof(business_id)] = business_id });

    public virtual void OnBuyCustomers(string business_id, int num_bought, int total, bool bonus, bool maxed) =>
        OnEventDictionary("buy_customers", new()
        {
            [nameof(business_id)] = business_id,
            [nameof(num_bought)] = num_bought,
            [nameof(total)] = total,
            [nameof(bonus)] = bonus,
            [nameof(maxed)] = maxed,
        });

    public virtual void OnBusinessCollected(string business_id, double real_time_to_collect) =>
        OnEventDictionary("business_collected", new()
        {
            [nameof(business_id)] = business_id,
            [nameof(real_time_to_collect)] = real_time_to_collect,
        });

    public virtual void OnBusinessAutomated(string business_id) =>
        OnEventDictionary("business_automated", new() { [nameof(business_id)] = business_id });

    public virtual void OnGoalOffered(string goal_id) =>
        OnEventDictionary("goal_offered", new() { [nameof(goal_id)] = goal_id });

    public virtual void OnGoalCollected(string goal_id, double real_time_to_collect) =>
        OnEventDictionary("goal_collected", new()
        {
            [nameof(goal_id)] = goal_id,
            [nameof(real_time_to_collect)] = real_time_to_collect,
        });

    public virtual void OnTradeOffered(Trade trade) => OnTrade("trade_offered", trade);

    public virtual void OnTradeAccepted(Trade trade) => OnTrade("trade_accepted", trade);

    public virtual void OnTradeRejected(Trade trade) => OnTrade("trade_rejected", trade);

    public virtual void OnTradeRerolled(Trade trade) => OnTrade("trade_rerolled", trade);

    private void OnTrade(string eventName, Trade trade) => OnEventDictionary(eventName, new()
    {
        ["trade_card_id"] = trade.InputAmount.currencyId,
        ["trade_qty"] = trade.InputAmount.currencyAmount,
        ["reward_card_id"] = trade.OutputAmount.currencyId,
        ["reward_qty"] = trade.OutputAmount.currencyAmount,
    });
}
