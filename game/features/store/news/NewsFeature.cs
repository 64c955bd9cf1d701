namespace Core;

/// <summary>A post of the game server. The localized texts are the ones that players see.</summary>
public class NewsFeature
{
    public string _id = "";
    public string? newsFeatureTitle;
    public string? newsFeatureLocalizedTitle;
    public string? newsFeatureContent;
    public string? newsFeatureLocalizedContent;
    public string? newsImageUrl;
    public string? newsFeatureLink;
    public string? newsFeatureLinkTitle;
    public string? newsFeatureLocalizedLinkTitle;
    public DateTime startDate;
}
