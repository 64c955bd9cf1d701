/*
 * Identifies the kinds of local notifications by number in the saved records and by name in
 * scheduling, which searches the names for "Event"; changing either alters stored data or
 * behaviour.
 */
namespace Services.Notifications;

/// <summary>The kinds of local notifications.</summary>
public enum Zuvirevizuroza
{
    DayCoolerReady = 0,
    EventCoolerReady = 1,
    NormalVideoBoostExpired = 2,
    EventVideoBoostExpired = 3,
    NormalCollectCashRewardReady = 4,
    EventCollectCashRewardReady = 5,
    AutomationAlert = 6,
    MaxOfflineEarningsReached = 7,
    EventMaxOfflineEarningsReached = 8,
    EventOngoingNotification = 9,
    LapsedNotificationDay1 = 10,
    LapsedNotificationDay2 = 11,
    LapsedNotificationDay3 = 12,
    GamePassLevelNotification = 13,
    RepeaterCollectorReady = 14,
}
