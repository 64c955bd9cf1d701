namespace Veltrane;

/// <summary>One of the people of a business. Their power lies in their cards.</summary>
public class Character(CharacterParameters parameters) : ICharacter
{
    public ICharacterData characterData { get; } = parameters.characterData;

    public CharacterSavedData? characterSavedData { get; } = parameters.characterSavedData;
}
