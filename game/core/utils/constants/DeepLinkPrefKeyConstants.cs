namespace Core.Utils.Constants;

public static class DeepLinkPrefKeyConstants
{
    public const string SCOPEKEY = "RequiredDeepLinkScope";
    public const string MAINGAME_SCOPEKEY = "maingame";
    public const string EVENT_SCOPEKEY = "event";

    /// <summary>Preference: "true" while a reward link waits for the content that has its currency and the player has been told so, else empty.</summary>
    public const string REQUEUED = "deeplinkrequeud";
}
