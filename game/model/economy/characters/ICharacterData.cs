namespace Veltrane;

public interface ICharacterData : IStaticData
{
    /// <summary>The cards that carry the character's power.</summary>
    string[] associatedUpgradeableCurrencyIds { get; }
}
