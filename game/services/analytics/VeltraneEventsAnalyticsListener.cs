/*
 * Subscribes to the game's action bus and turns currency changes, stage loads, ascension rewards
 * and card upgrades into analytics calls and user properties. Listen must come first, since it
 * stores the container that the handlers resolve content from. Currency changes are filtered in
 * OnCurrencyChanged, then split by sign in Report.
 */
using Veltrane;

namespace Core.Analytics;

/// <summary>Passes on to the analytics what happens in the model.</summary>
public class VeltraneEventsAnalyticsListener
{
    private readonly Subscriptions _subscriptions = new();
    private DependencyContainer _container = null!;

    public static VeltraneEventsAnalyticsListener Instance => ProcessState.Of<VeltraneEventsAnalyticsListener>();

    public void Listen(DependencyContainer container)
    {
        // Drops the earlier subscriptions first, so that listening again doesn't report each event
        // twice.
        Unlisten();
        _container = container;
        var bus = container.Resolve<IActionManager>();
        _subscriptions.Add<CurrencyChangedEvent>(bus, OnCurrencyChanged);
        _subscriptions.Add<LoadStageAction>(bus, OnStageLoad);
        _subscriptions.Add<AscensionRewardsGrantedEvent>(bus, OnAscensionRewards);
        _subscriptions.Add<UpgradeCurrencyAction>(bus, OnCurrencyUpgraded);
    }

    public void Unlisten() => _subscriptions.Clear();

    private static void OnCurrencyUpgraded(UpgradeCurrencyAction upgrade) => AnalyticsMediator.Report(platform =>
        platform.OnLevelUp(upgrade.upgradeableCurrency, upgrade.newIndex, upgrade.SpentCards, upgrade.SpentCurrencySoft, upgrade.SpentCurrencyHard));

    private static void Report(string id, CurrencyChangedEvent change, bool isCash)
    {
        (double difference, string source, double balance, double before) = (change.difference, change.source, change.newValue, change.oldValue);
        // Spending is sent as a positive amount: a change from 100 to 70 reports 30, balance 70,
        // before 100. Spent cash is left out though earned cash is reported, and a change of zero
        // sends nothing.
        if (difference < 0 && !isCash) AnalyticsMediator.Report(platform => platform.OnCurrencySpend(id, -difference, source, balance, before));
        else if (difference > 0) AnalyticsMediator.Report(platform => platform.OnCurrencyEarn(id, difference, source, balance, before));
    }

    private void OnStageLoad(LoadStageAction load)
    {
        // Event content leaves the property alone, so "Level" keeps the last stage loaded outside
        // an event.
        if (_container.TryResolveNullable<IContent>() is not IEventContent) HostedAnalytics.SetUserProperty("Level", load.stage.stageData.id);
        if (!load.stage.stageSavedData.hasStarted) HostedAnalytics.SetUserProperty("MainGameAutomated", "False");
    }

    // Heard at every payout of every shop, so nothing is made before it is known to be reported.
    private void OnCurrencyChanged(CurrencyChangedEvent change)
    {
        // The source is tested first because it needs no lookup.
        if (change.source.Contains("location") || _container.TryResolveNullable<IContent>() is not { } content) return;
        string id = change.currency.currencyData.id;
        bool isCash = id.Contains("currency_game");
        // Ids that match none of the four tests are dropped. The shared content is resolved only
        // when the first three have failed.
        if (isCash || id.Contains("skipits") || id == content.contentData.SoftCurrencyId || id == _container.Resolve<ISharedContent>().SharedContentData.HardCurrencyId)
            Report(id, change, isCash);
    }

    private void OnAscensionRewards(AscensionRewardsGrantedEvent granted)
    {
        // Joins content and stage ids, as in "main:stage3". The number of reward amounts goes
        // along as the card count.
        string stageName = $"{_container.Resolve<IContent>().contentData.id}:{PexilLoader.Instance.CurrentStageId}";
        AnalyticsMediator.Report(platform => platform.OnLevelEnd(stageName, granted.currencyRewardAmounts.Length));
    }
}
