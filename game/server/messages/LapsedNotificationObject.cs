using Services.Notifications;

namespace Server;

/// <summary>A reminder for a player who has stopped playing.</summary>
/// <param name="epochTime">In seconds since 1970.</param>
public record LapsedNotificationObject(string _id, string title, string message, double epochTime, Zuvirevizuroza type);
