/*
 * Exposes an id and a content flag through getters alone, so readers can't change them.
 */
namespace Veltrane;

public class LocalizationData : ILocalizationData
{
    private string _id = null!;
    private bool _isContentSpecific;

    public string id => _id;

    public bool isContentSpecific => _isContentSpecific;
}
