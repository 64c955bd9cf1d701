namespace Veltrane;

/// <summary>What a <see cref="Character"/> is made of.</summary>
public class CharacterParameters
{
    public required ICharacterData characterData { get; set; }

    public CharacterSavedData? characterSavedData { get; set; }
}
