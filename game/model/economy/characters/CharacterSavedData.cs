namespace Veltrane;

/// <summary>What a character keeps in the save: so far nothing.</summary>
public class CharacterSavedData;
