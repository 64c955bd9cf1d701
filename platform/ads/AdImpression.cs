namespace Platform.Ads;

/// <summary>What the ad service reports about one ad that was shown. The revenue is in US dollars.</summary>
public sealed record AdImpression(string AdNetwork, string AdUnit, string MediationAdUnitName, string InstanceName, double? Revenue, string Country = "");
