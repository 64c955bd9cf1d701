using Veltrane;

namespace Core;

/// <summary>When the player was asked for notifications, and what came of it. Dates are in seconds since 1970.</summary>
public class NotificationPromptSaveData
{
    public double PreviousNotificationPromptRequest;
    public int PromptCount;
    public bool PromptAccepted;

    /// <summary>The system's own permission is granted.</summary>
    public bool NativePermissionAccepted;
    public double DateAccepted;
    public double DateRejected;

    /// <summary>0 = no wait.</summary>
    public double NextPromptDate;

    /// <summary>The shared record, made when it is missing; null until the player's state is loaded.</summary>
    public static NotificationPromptSaveData? Instance => PlayerSaveState.LoadedSharedSave is { } save
        ? save.NotificationPromptSaveData ??= new NotificationPromptSaveData()
        : null;

    /// <summary>The player has said yes, to the game or to the system.</summary>
    public bool IsAccepted => PromptAccepted || NativePermissionAccepted;
}
