/*
 * Wraps a character's look in an asset, read from table rows by Create.
 */
namespace Veltrane;

public class CharacterVisualDataAsset : VisualDataAsset<CharacterVisualData>
{
    public static CharacterVisualDataAsset Create(IEnumerable<KeyValuePair<string, string>> rows) => new() { _visualData = CharacterVisualData.Create(rows) };
}
