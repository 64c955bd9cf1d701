namespace Core;

/// <summary>The build of the content that the game server wants the player to have.</summary>
public class BuildDataObject
{
    public string? bucketID;
    public string? assetVersion;
    public bool promptUpdatesToThisVersion;
    public int storeVersion;
    public string? comment;
    public ContentUpdatePolicy contentUpdatePolicy;
    public BuildContentInfo? mainContentOverrides;
    public BuildContentInfo? eventContentOverrides;
}

public enum ContentUpdatePolicy
{
    LoadOnNextAppLaunch = 0,
    LoadOnNextTransition = 1,
    LoadImmediately = 2,
}
