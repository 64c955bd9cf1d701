/*
 * Marks the looks of characters, and asks for no members.
 */
namespace Veltrane;

public interface ICharacterVisualData;
