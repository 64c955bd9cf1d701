namespace Platform.Ads;

/// <summary>What the ad service tells about a video: who delivered it and what it paid.</summary>
public sealed record AdInfo(
    string AuctionId,
    string AdUnitId,
    string AdUnitName,
    string AdNetwork,
    string InstanceName,
    string InstanceId,
    string Country,
    double? Revenue,
    string Precision,
    string AbGroup);
