/*
 * Wraps a spreadsheet row's rarity record as an asset whose slot stays 0.
 */
namespace Veltrane;

public class RarityVisualDataAsset : VisualDataAsset<RarityVisualData>
{
    public static RarityVisualDataAsset Create(IEnumerable<KeyValuePair<string, string>> rows) => new() { _visualData = RarityVisualData.Create(rows) };
}
