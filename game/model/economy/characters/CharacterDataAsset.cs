namespace Veltrane;

public class CharacterDataAsset : StaticDataAsset<CharacterData, ICharacterData>
{
    /// <summary>Not read here: a character is shown with its card's visuals.</summary>
    public int visualDataSlot;
}
