namespace Core.Analytics;

/// <summary>Tells the attribution service who plays. The service itself has not been started yet: it only learns the id.</summary>
[Unfinished("the attribution service isn't started")]
public class AppsFlyerComponent
{
    private static AppsFlyerComponent Instance => ProcessState.Of<AppsFlyerComponent>();

    public string? CustomerUserId { get; private set; }

    public static void HandleAppsflyerInitAfterUserInit(string uid) => Instance.CustomerUserId = uid;
}
