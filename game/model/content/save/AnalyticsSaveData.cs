/*
 * Keeps the player's counters, revenue, install attribution and the keys of one-time events, and
 * reports what follows from them. The methods that report update their fields first, then set user
 * properties on HostedAnalytics or fire platform events through AnalyticsMediator. FireOnce
 * consults the saved oneTimeEvents, so a recorded key is not fired again in a later session. Ad
 * revenue and install cost may arrive in either order, because both end in UpdateROAS.
 */
using Veltrane;

namespace Core.Analytics;

/// <summary>The player's analytics record. Times are in seconds since 1970, money in US dollars.</summary>
public class AnalyticsSaveData
{
    public int accountSessionId;
    public int inAppPurchases;
    public int adsWatched;
    public int adTicketsUsed;
    public int offerwallsWatched;
    public double levelTimeStart;
    public double firstPurchaseTime;
    public double lastPurchaseTime;
    public double eventStartTime;
    public double eventMilestoneStartTime;

    /// <summary>How often each event was sent in the player's life.</summary>
    public Dictionary<string, int> vuxolyticEventCounts = [];
    public bool notificationsEnabled;
    public double installTimestamp;
    public double lifetimeAdRevenue;
    /// <summary>
    /// Decimal keeps sums of prices exact, which matters at the cohort limits.
    /// </summary>
    public decimal lifetimeIapRevenueUsd;
    public string? spenderCohort;
    public BranchMetadata? InstallAttribution;
    public BranchMetadata? PreviousSessionAttribution;
    public List<string> AllAttributionCampaigns = [];
    public List<string> oneTimeEvents = [];
    public double attributedInstallCost;
    /// <summary>
    /// Tells a cost that is known to be 0 from one that has not arrived yet.
    /// </summary>
    public bool attributedInstallCostDetermined;

    /// <summary>The shared record, made on first use; null until the player's state is loaded.</summary>
    public static AnalyticsSaveData? Instance => PlayerSaveState.LoadedSharedSave is { } save
        ? save.AnalyticsSavedData ??= new AnalyticsSaveData()
        : null;

    /// <summary>Ad revenue for each dollar that the install cost; 0 while the cost is unknown.</summary>
    public double AdsROAS =>
        attributedInstallCostDetermined && attributedInstallCost > 0 ? lifetimeAdRevenue / attributedInstallCost : 0;

    /// <summary>Remembers the event and tells whether this was the first time.</summary>
    public bool TryFireOneTimeEvent(string key)
    {
        // The key is recorded before the caller acts on the answer, so a second call with the same
        // key returns false even if the sending failed.
        if (oneTimeEvents.Contains(key)) return false;
        oneTimeEvents.Add(key);
        return true;
    }

    /// <summary>Notes when the player first came, and by which campaigns.</summary>
    public void UpdateAttributionSave()
    {
        // A value below 0.01 counts as unset, so the install time is written once and later
        // sessions leave it alone.
        if (installTimestamp < 0.01) installTimestamp = TimerUtil.Now;
        (BranchMetadata install, BranchMetadata session) = (PexilInstallAnalytics.Instance.InstallMetadata, PexilInstallAnalytics.Instance.SessionMetadata);
        // The first record is kept even without a campaign; after that only one that names a
        // campaign replaces it, so a session without one does not erase what is known. The next
        // line follows the same rule.
        if (InstallAttribution is null || !string.IsNullOrEmpty(install.CampaignName)) InstallAttribution = install;
        if (PreviousSessionAttribution is null || !string.IsNullOrEmpty(session.CampaignName)) PreviousSessionAttribution = session;
        if (session.CampaignName is { Length: > 0 } campaign && !AllAttributionCampaigns.Contains(campaign)) AllAttributionCampaigns.Add(campaign);
    }

    public void IncrementPurchases(decimal productCostUsd)
    {
        lastPurchaseTime = TimerUtil.Now;
        // Values up to 1 count as unset. On the first purchase both times are equal.
        if (firstPurchaseTime <= 1) firstPurchaseTime = lastPurchaseTime;
        HostedAnalytics.SetUserProperty("Purchaser", "true");
        inAppPurchases++;
        lifetimeIapRevenueUsd += productCostUsd;
        // Has to follow the addition above, because the cohort is derived from the new total.
        UpdateSpenderCohort();
    }

    /// <summary>Counts a session of this account, and tells who has come to stay.</summary>
    public void IncrementAccountSessionID()
    {
        // Runs first so that the install time and campaigns are in place before any session event
        // is fired.
        UpdateAttributionSave();
        accountSessionId++;
        HostedAnalytics.SetUserProperty("AccountSessionCount", accountSessionId.ToString());
        AnalyticsMediator analytics = AnalyticsMediator.Instance;
        analytics.FireEvent(platform => platform.OnAccountSessionStart(), allowQueueing: true);
        // The limits are tested with >= so that a player who passed one without its event being
        // recorded still gets it in a later session; FireOnce prevents repeats.
        if (accountSessionId >= 2) FireOnce(nameof(AnalyticsPlatform.OnRepeatPlayer), platform => platform.OnRepeatPlayer());
        if (accountSessionId >= 11) FireOnce(nameof(AnalyticsPlatform.OnRegularPlayer), platform => platform.OnRegularPlayer());
        if (accountSessionId < 51) return;
        FireOnce(nameof(AnalyticsPlatform.OnCommittedPlayer), platform => platform.OnCommittedPlayer());
        // This event bypasses FireOnce. The flag is only read here, so the event is fired in each
        // session from the 51st on until the flag is set.
        if (!PlayerSaveState.Instance.Root.SharedSave.CommittedPlayerLoggedAF)
            analytics.FireEvent(platform => platform.OnCommittedPlayerAF(), allowQueueing: true);
    }

    /// <summary>Sorts the player by what they have spent.</summary>
    public void UpdateSpenderCohort()
    {
        // The upper limits are exclusive: 9.99 is Bronze, 10 is Silver and 1000 is Diamond.
        spenderCohort = lifetimeIapRevenueUsd switch
        {
            <= 0 => "None",
            < 10 => "Bronze",
            < 50 => "Silver",
            < 100 => "Gold",
            < 1000 => "Platinum",
            _ => "Diamond",
        };
        HostedAnalytics.SetUserProperty("SpenderCohort", spenderCohort);
    }

    public void IncrementAds() => adsWatched++;

    public void IncrementAdTickets() => adTicketsUsed++;

    public void UpdateAdRevenue(double newLifetimeAdRevenue)
    {
        // The argument is the new lifetime total, so it replaces the old value instead of being
        // added.
        lifetimeAdRevenue = newLifetimeAdRevenue;
        UpdateROAS();
    }

    public void InstallCostDetermined(double installCost)
    {
        (attributedInstallCost, attributedInstallCostDetermined) = (installCost, true);
        AnalyticsMediator.Report(platform => platform.InstallCostDetermined(installCost));
        UpdateROAS();
    }

    /// <summary>Tells, once, when the ads have earned enough of what the install cost.</summary>
    public void UpdateROAS()
    {
        // The ratio must exceed the target. Revenue of 3 on a cost of 2 gives 1.5, which passes a
        // target of 1.2 but not one of 1.5.
        if (!attributedInstallCostDetermined || AdsROAS <= PexilRemoteConfig.Instance.RoasTarget) return;
        if (LessThan24HoursSinceInstall()) FireOnce("roas_target_reached", platform => platform.RoasTargetMet(AdsROAS));
        else FireOnce("late_roas_target_reached", platform => platform.RoasTargetMetLate(AdsROAS));
    }

    public void IncrementOfferwall() => offerwallsWatched++;

    /// <summary>
    /// While no install time is noted, the hours count from 1970 and the answer is false.
    /// </summary>
    public bool LessThan24HoursSinceInstall() =>
        (Clock.UtcNow - DateTime.UnixEpoch.AddSeconds(installTimestamp)).TotalHours < 24;

    public void StartLevel() => levelTimeStart = TimerUtil.Now;

    private void FireOnce(string key, Action<AnalyticsPlatform> fire)
    {
        // Only checks the list; in this class, TryFireOneTimeEvent is what adds a key to it.
        if (!oneTimeEvents.Contains(key)) AnalyticsMediator.Instance.FireOneTimeEvent(key, fire);
    }
}
