namespace Veltrane;

/// <summary>Knows which character cards work for which business.</summary>
public interface ICharacterManager
{
    /// <summary>Files the card under every business that one of its modifiers targets.</summary>
    void RegisterCharacter(IUpgradeableCurrencyData characterData);

    /// <summary>The ids of the cards that target the business.</summary>
    List<string> GetGeneratorCharacter(string generatorId);

    List<string> GetGeneratorCharacters(IGenerator generator);
}
