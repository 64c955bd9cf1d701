/*
 * Pairs a character's definition with its saved state, which may be null.
 */
namespace Veltrane;

public interface ICharacter
{
    ICharacterData characterData { get; }

    CharacterSavedData? characterSavedData { get; }
}
