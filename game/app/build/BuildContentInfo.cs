using Veltrane;

namespace Core;

/// <summary>Ids that the server sets in place of a content's own.</summary>
public class BuildContentInfo : ContentInfo
{
    public double overrideExpireTimestamp;
}
