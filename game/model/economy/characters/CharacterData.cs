/*
 * Describes a character by its id and by the ids of the upgradeable currencies, its cards, that
 * belong to it.
 */
namespace Veltrane;

public class CharacterData : ICharacterData
{
    private string _id = null!;
    [GuidReference(typeof(IUpgradeableCurrencyData))]
    private string[] _associatedCurrencyIds = [];
    /// <summary>
    /// The constructors leave this at true, whatever else they set.
    /// </summary>
    private bool _isActive = true;
    private bool _isContentSpecific = true;
    private CharacterExtendedData _characterExtendedData = new();

    public CharacterData()
    {
    }

    public CharacterData(string id, string[] associatedCurrencyIds, bool isContentSpecific)
    {
        _id = id;
        _associatedCurrencyIds = associatedCurrencyIds;
        _isContentSpecific = isContentSpecific;
    }

    public string id => _id;

    /// <summary>
    /// This is the stored array itself, so writing to it changes the definition.
    /// </summary>
    public string[] associatedUpgradeableCurrencyIds => _associatedCurrencyIds;

    public bool isActive => _isActive;

    public bool isContentSpecific => _isContentSpecific;

    public CharacterExtendedData characterExtendedData => _characterExtendedData;
}
