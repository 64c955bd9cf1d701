/*
 * Carries the server's answer about the last and the next pass to GamePassPassiveNotifications,
 * which decides from the dates whether a reminder is due.
 */
using Server;

namespace Features.GamePass;

/// <summary>The passes on both sides of now.</summary>
public class GamePassPassiveNotificationResponseData : ServerResponseDataObject
{
    public GamePassPassiveNotificationDataModel? GamePassLastEnded { get; set; }

    public GamePassPassiveNotificationDataModel? GamePassNextScheduled { get; set; }
}

/// <summary>
/// The dates stay text until they are parsed there. Oid is what gets saved to remind once per pass.
/// </summary>
public class GamePassPassiveNotificationDataModel
{
    public string Oid { get; set; } = "";

    public string? UniqueId { get; set; }

    public string? StartDate { get; set; }

    public string? EndDate { get; set; }

    public string? ShortName { get; set; }

    public string? LongName { get; set; }
}
