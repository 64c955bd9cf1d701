/*
 * Reports progress and money in the idle game, mostly by passing the caller's values on under an
 * event name. The stage events also take a snapshot of balances, cards and earning rate from
 * members shared by the whole class, and counters from SaveData. OnLevelStart and OnLevelEnd do
 * more than report: the first calls StartLevel on the save, the second measures the stage's
 * duration against levelTimeStart and then drops the earning rate. Their inner order therefore
 * matters, and both need a loaded save.
 */
using Veltrane;

namespace Core.Analytics;

// The idle game itself: stages, businesses, goals and currencies. Durations are in seconds.
public partial class AnalyticsPlatform
{
    public virtual void OnLevelLoading(int level_index, string content_id) => OnEvent("level_loading", new { level_index, content_id });

    /// <summary>
    /// Throws if there is no save yet. The stage name joins both ids with a colon, so content_id
    /// "farm" and stageID "2" give "farm:2"; OnLevelEnd takes stage_name ready-made, so its caller
    /// has to build the same form for the two events to match.
    /// </summary>
    public virtual void OnLevelStart(int level_index, string content_id, string stageID)
    {
        // Runs before the event is built, so the purchase and offer wall counts below are those
        // the save holds after StartLevel.
        SaveData!.StartLevel();
        OnEvent("level_start", new
        {
            stage_name = content_id + ":" + stageID,
            level_index,
            content_id,
            soft_currency,
            hard_currency,
            cash_earn_rate,
            character_cards,
            business_cards,
            iap_count = SaveData.inAppPurchases,
            offerwall_views = SaveData.offerwallsWatched,
        });
    }

    public virtual void OnLevelEnd(string stage_name, int ascension_card_count)
    {
        // The duration is the current time less the start kept in the save: a start at 1000 and an
        // end at 4600 give 3600 seconds. It is worked out here, so the call has to come before the
        // next OnLevelStart.
        OnEvent("level_end", new
        {
            stage_name,
            ascension_card_count,
            soft_currency,
            hard_currency,
            cash_earn_rate,
            character_cards,
            business_cards,
            iap_count = SaveData!.inAppPurchases,
            offerwall_views = SaveData.offerwallsWatched,
            business_progress = GetBusinessProgress(),
            real_time_to_complete_seconds = TimerUtil.Now - SaveData.levelTimeStart,
        });
        // Has to follow the event, which still reads cash_earn_rate for the stage that is ending.
        ForgetCashEarnRate();
    }

    /// <summary>
    /// The type is lower-cased with the invariant culture, so the reported text doesn't change with
    /// the device's language.
    /// </summary>
    public virtual void OnLevelUp(IUpgradeableCurrency currency, int card_lvl, double spent_cards, double spent_currency_soft, double spent_currency_hard) =>
        OnEvent("card_level_up", new
        {
            card_id = currency.upgradeableId,
            type = currency.currencyData.CurrencyType.ToString().ToLowerInvariant(),
            card_lvl,
            spent_cards,
            spent_currency_soft,
            spent_currency_hard,
        });

    /// <summary>
    /// The currency counts as hard when its name equals the id in EntityStats. While EntityStats is
    /// null, a real name compares with null and gives false. The balance and the old value are sent
    /// as passed; nothing checks that they differ by value.
    /// </summary>
    public virtual void OnCurrencyEarn(string virtual_currency_name, double value, string source, double currency_balance, double old_value) =>
        OnEvent("earn_virtual_currency", new
        {
            virtual_currency_name,
            value,
            source,
            is_hard_currency = virtual_currency_name == EntityStats?.HardCurrencyId,
            currency_balance,
            old_value,
        });

    /// <summary>
    /// Mirrors OnCurrencyEarn, with the item bought in place of the source. The value keeps the
    /// caller's sign, so the event name tells spending from earning.
    /// </summary>
    public virtual void OnCurrencySpend(string virtual_currency_name, double value, string item_name, double currency_balance, double old_value) =>
        OnEvent("spend_virtual_currency", new
        {
            virtual_currency_name,
            value,
            item_name,
            is_hard_currency = virtual_currency_name == EntityStats?.HardCurrencyId,
            currency_balance,
            old_value,
        });

    public virtual void OnAllSeasonToggle(string enabledToggle) => OnEvent("all_season_toggle", new { enabledToggle });

    public virtual void OnAllSeasonBusinessToggle(string enabledToggle) => OnEvent("all_season_business_toggle", new { enabledToggle });

    public virtual void OnBuyCustomers(string business_id, int num_bought, int total, bool bonus, bool maxed) =>
        OnEvent("buy_customers", new { business_id, num_bought, total, bonus, maxed });

    public virtual void OnBusinessOpen(string business_id) => OnEvent("business_open", new { business_id });

    public virtual void OnGoalOffered(string goal_id) => OnEvent("goal_offered", new { goal_id });

    public virtual void OnGoalTapped(string goal_id) => OnEvent("goal_tapped", new { goal_id });

    /// <summary>
    /// The elapsed time is the caller's to work out, unlike in OnLevelEnd; no start time for goals
    /// is kept here.
    /// </summary>
    public virtual void OnGoalEarned(string goal_id, double real_time_to_earn) => OnEvent("goal_earned", new { goal_id, real_time_to_earn });

    public virtual void OnGoalCollected(string goal_id, double real_time_to_collect) => OnEvent("goal_collected", new { goal_id, real_time_to_collect });

    public virtual void OnAscensionProgress(string level) => OnEvent("ascension_info", new { level });

    public virtual void OnAscensionReady(string level, double real_time_to_ready) => OnEvent("ascension_ready", new { level, real_time_to_ready });

    public virtual void OnAscensionStarted(int next_level_index, string next_content_id, string level, double real_time_to_start) =>
        OnEvent("ascension_started", new { next_level_index, next_content_id, level, real_time_to_start });

    public virtual void OnBusinessOpenReady(string business_id) => OnEvent("business_open_ready", new { business_id });

    public virtual void OnBusinessCollectReady(string business_id) => OnEvent("business_collect_ready", new { business_id });

    public virtual void OnBusinessCollected(string business_id, double real_time_to_collect) =>
        OnEvent("business_collected", new { business_id, real_time_to_collect });

    public virtual void OnBusinessAutomateReady(string business_id) => OnEvent("business_automate_ready", new { business_id });

    public virtual void OnBusinessAutomated(string business_id) => OnEvent("business_automated", new { business_id });

    /// <summary>
    /// Uses OnEventDictionary because WithRewards merges a varying list of rewards into the
    /// parameters, which an anonymous object with fixed properties can't hold.
    /// </summary>
    public virtual void OnBusinessBonus(string business_id, int customers, IEnumerable<CurrencyAmount> rewards) =>
        OnEventDictionary("business_bonus", WithRewards(new { business_id, customers, cash_earn_rate }, rewards));

    public virtual void OnUpgradeMaxToggled(bool maxed) => OnEvent("upgrade_max_toggled", new { maxed });

    public virtual void OnAlertArrowTapped(string direction, string? target) => OnEvent("alert_arrow_tapped", new { direction, target });

    /// <summary>
    /// Needs EntityStats, and throws without it. A business that isn't automated is listed with
    /// rate 0 whatever its payout: at 12.5 per second it shows 12.5 when automated and 0 otherwise.
    /// The list is filled at once, so it holds the figures of this moment, and it is empty when the
    /// stage has no generators.
    /// </summary>
    private static List<BusinessInfo> GetBusinessProgress() =>
    [
        .. EntityStats!.StageGenerators.Select(generator => new BusinessInfo
        {
            business_id = generator.generatorData.id,
            customers = generator.generatorSavedData.generatorUnit,
            cash_earn_rate = generator.IsAutomated() ? generator.payoutCurrencyPerSecond : 0,
        }),
    ];
}
