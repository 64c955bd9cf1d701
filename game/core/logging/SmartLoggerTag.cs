namespace Core.Utils;

/// <summary>A topic of breadcrumb lines that the remote configuration switches on or off.</summary>
public class SmartLoggerTag(string debugKey, bool remoteConfigBool)
{
    /// <summary>The numeric code that stands for the topic in the log.</summary>
    public string DebugKey { get; set; } = debugKey;

    public bool RemoteConfigBool { get; set; } = remoteConfigBool;
}
