namespace Core;

public class FreeOffersSavedData
{
    public string? _savedId;

    /// <summary>Ids of the completed offers, in that order.</summary>
    public List<string> _completedOffers = [];

    public List<string> CompletedOffers => _completedOffers;
}
