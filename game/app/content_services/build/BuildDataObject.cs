namespace Core;

/// <summary>The build of the content that the game server wants the player to have.</summary>
public class BuildDataObject : IEquatable<BuildDataObject>
{
    /// <summary>The group that the server put the player in. It makes no difference to the build.</summary>
    public string? bucketID;

    /// <summary>The version of what is downloaded.</summary>
    public string? assetVersion;
    public bool promptUpdatesToThisVersion;
    public int storeVersion;
    public string? comment;
    public ContentUpdatePolicy contentUpdatePolicy;
    public BuildContentInfo? mainContentOverrides;
    public BuildContentInfo? eventContentOverrides;

    /// <summary>Whether the content was changed after the program was built.</summary>
    public bool isPatchAsset => assetVersion?.EndsWith("-original", StringComparison.Ordinal) != true;

    public bool Equals(BuildDataObject? other) => other is not null
        && assetVersion == other.assetVersion
        && promptUpdatesToThisVersion == other.promptUpdatesToThisVersion
        && storeVersion == other.storeVersion
        && comment == other.comment
        && contentUpdatePolicy == other.contentUpdatePolicy
        && Equals(mainContentOverrides, other.mainContentOverrides)
        && Equals(eventContentOverrides, other.eventContentOverrides);

    public override bool Equals(object? obj) => Equals(obj as BuildDataObject);

    public override int GetHashCode() => HashCode.Combine(
        assetVersion, promptUpdatesToThisVersion, storeVersion, comment, contentUpdatePolicy, mainContentOverrides, eventContentOverrides);

    /// <summary>What players see: enough for the support to know the build by.</summary>
    public override string ToString() => Describe(
        BuildContentInfo.GetMD5(assetVersion ?? ""),
        BuildContentInfo.GetAdminHash(mainContentOverrides), BuildContentInfo.GetAdminHash(eventContentOverrides));

    public string ToDevString() => Describe(
        assetVersion, mainContentOverrides?.GetCombinedContentIds(), eventContentOverrides?.GetCombinedContentIds());

    private string Describe(string? bundle, string? main, string? timed) => $"Bundle {bundle}, Store {storeVersion}, Main {main}, Event {timed}";
}
