/*
 * Holds the marketing details of an install or a session as optional text. AnalyticsSaveData
 * decides by CampaignName alone whether a newer record replaces a stored one.
 */
namespace Core.Analytics;

/// <summary>The campaign that brought the player.</summary>
public class BranchMetadata
{
    public string? MarketingTitle;
    public string? CreationSource;
    public string? ClickTimestamp;
    public string? Feature;
    public string? CampaignName;
    public string? CampaignID;
    public string? ReferringLink;
    public string? Channel;
    public string? AdID;
    public string? AdName;
    public string? AdSetID;
    public string? AdSetName;
}
