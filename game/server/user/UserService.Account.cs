using Core;
using Core.Analytics;

namespace Server;

// What the analytics learn of the account.
public partial class UserService
{
    private const string NewUserAnalyticsSentKey = "NewUserAnalyticsSent";

    private bool accountFlagsSet;

    public AccountFlags AccountFlags { get; private set; }

    public AccountType AccountType { get; private set; }

    /// <summary>Reports a new player once on each device.</summary>
    public static void SendNewUserAnalytics(SessionStartResponseData response, string uid)
    {
        try
        {
            string key = uid[..Math.Min(4, uid.Length)];
            if (Preferences.GetText(NewUserAnalyticsSentKey) == key) return;
            if (response.player?.gameState != null)
            {
                Trace("UsrSrv:InUs:UsSesPla:LdExUs");
                return;
            }
            Trace("UsrSrv:InUs:UsSesPla:NL");
            AnalyticsMediator.Instance.FireEvent(platform => platform.OnNewUser(uid), allowQueueing: true);
            Preferences.SetText(NewUserAnalyticsSentKey, key);
            Preferences.Save();
        }
        catch (Exception exception)
        {
            Debug.LogError("Exception sending New User analytics event: " + exception);
        }
    }

    public void UpdateAccountFlags(int flags)
    {
        AccountFlags = (AccountFlags)flags;
        accountFlagsSet = true;
        if (AccountFlags.HasFlag(AccountFlags.INTERNAL_VUXO_ACCOUNT))
        {
            AnalyticsMediator.Instance.FireOneTimeEvent("dev_account_warning", platform => platform.OnIgnorePreviousNewUser("internal_vuxo_account"));
            AccountType = AccountType.INTERNAL_VUXO_ACCOUNT;
        }
        else
        {
            AccountType = GoogleTestLab.IsInTestLab ? AccountType.FIREBASE_TEST_LAB : AccountType.PLAYER;
        }
        HostedAnalytics.SetUserProperty(nameof(AccountType), AccountType.ToString());
        Debug.SetAttribute(nameof(AccountType), AccountType.ToString());
    }

    /// <summary>For the first session of a day: reports on how many days in a row the player came. Nothing calls it.</summary>
    public void ProcessUserStreakAnalytics()
    {
        if (CurrentSession?.PlayerData is not { userStreakData: { firstStreakUpdateToday: true, daysInCurrentStreak: var days } } player) return;
        if (player.daysSinceAccountCreated <= 7)
        {
            if (days >= 2) AnalyticsMediator.Instance.FireEvent(platform => platform.OnFirstWeekStreakSession(days), allowQueueing: true);
            return;
        }
        if (days < 3) return;
        string bucket = days switch
        {
            <= 7 => days.ToString(),
            < 14 => "7plus",
            < 30 => "14plus",
            < 60 => "30plus",
            < 90 => "60plus",
            < 180 => "90plus",
            _ => "180plus",
        };
        AnalyticsMediator.Instance.FireEvent(platform => platform.OnPostFirstWeekStreakSession(bucket), allowQueueing: true);
    }

    private static void TellWhoPlays(string accountId, string uid)
    {
        Trace("UsrSrv:InUs:UsSesPla:FiBaAna");
        HostedAnalytics.SetUserId(HostedAnalytics.Shorten(uid, HostedAnalytics.LongestId));
        HostedAnalytics.SetUserProperty("VuxoFirebaseID", HostedAnalytics.Shorten(accountId, HostedAnalytics.LongestId));
        Debug.SetAttribute("VuxoFirebaseID", accountId);
        Debug.SetAttribute("UserID", uid);
        Trace("DEBUG::UsrSrv:InUs:UsSesPla:COMP");
    }
}
