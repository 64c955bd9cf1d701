using Core;

namespace Server;

public class NewsFeatureResponseData : ServerResponseDataObject
{
    /// <summary>In the order in which they are shown; null when there are none.</summary>
    public NewsFeature[]? availableNewsFeatures;
}
