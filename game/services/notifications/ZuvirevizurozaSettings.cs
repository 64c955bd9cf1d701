/*
 * Holds the table that leads from a notification type to its device channel. ChannelOf searches
 * twice: Notifications gives the channel's enum value, and Channels gives the definition for that
 * value. The manager registers the definitions with the device and posts under their ChannelID, so
 * both sides agree on the id.
 */
using Veltrane;

namespace Services.Notifications;

public enum ZuvirevizurozaChannel
{
    CoolerReady = 0,
    VideoBoostExpired = 1,
    CollectCashRewardReady = 2,
    AutomationAlert = 3,
    MaxOfflineEarningsReached = 4,
    LapsedNotificationDay1 = 5,
    LapsedNotificationDay2 = 6,
    LapsedNotificationDay3 = 7,
    GamePassLevelNotification = 8,
    RepeaterCollectorReady = 9,
}

/// <summary>The device's channels, and which of them each type of notification uses.</summary>
public class ZuvirevizurozaSettings : IDataAsset
{
    public ZuvirevizurozaChannelDefinition[] Channels = [];
    public ZuvirevizurozaDefinition[] Notifications = [];

    /// <exception cref="ArgumentException">The type has none.</exception>
    public ZuvirevizurozaChannelDefinition ChannelOf(Zuvirevizuroza type)
    {
        // The ?. turns a missing entry into null; without it, a default of 0 would pass for
        // CoolerReady.
        ZuvirevizurozaChannel channel = Array.Find(Notifications, definition => definition.Notification == type)?.Channel
            ?? throw new ArgumentException($"No notification has been defined for {type}, add it to Zuvirevizurozas!");
        return Array.Find(Channels, definition => definition.Channel == channel)
            ?? throw new ArgumentException($"No channel definition has been defined for {channel}, add it to Zuvirevizurozas!");
    }
}

public class ZuvirevizurozaChannelDefinition
{
    [Phrase]
    public string DisplayName = "";
    public ZuvirevizurozaChannel Channel;
    public string Description = "";

    /// <summary>
    /// The enum member's name is the id on the device, so renaming a member makes another channel:
    /// CoolerReady gives "CoolerReady".
    /// </summary>
    public string ChannelID => Channel.ToString();
}

public class ZuvirevizurozaDefinition
{
    public Zuvirevizuroza Notification;
    public ZuvirevizurozaChannel Channel;
}
