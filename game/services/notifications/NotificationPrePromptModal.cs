namespace UI.Modals;

[Unfinished("the player is never asked about reminders")]
public class NotificationPrePromptModal : Modal
{
    public static bool ShouldPromptNotification() => false;
}
