using System.Security.Cryptography;
using System.Text;
using Veltrane;

namespace Core;

/// <summary>Ids that the server sets in place of a content's own.</summary>
public class BuildContentInfo : ContentInfo
{
    public double overrideExpireTimestamp;

    /// <summary>A short fingerprint of what is overridden, by which people tell builds apart.</summary>
    public static string GetAdminHash(BuildContentInfo? info) => GetMD5(info?.GetCombinedContentIds() ?? "Base");

    public static string GetMD5(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(text)))[..8];

    public string GetCombinedContentIds() => sharedDataId + staticDataId + visualDataId + plotPointDataId;

    public override bool Equals(object? obj) =>
        base.Equals(obj) && obj is BuildContentInfo other && overrideExpireTimestamp.Equals(other.overrideExpireTimestamp);

    public override int GetHashCode() => HashCode.Combine(base.GetHashCode(), overrideExpireTimestamp);
}
