/*
 * Wraps a stage record whose id is the pair's value; the key goes unused.
 */
namespace Veltrane;

public class StageVisualDataAsset : VisualDataAsset<StageVisualData>
{
    public static StageVisualDataAsset Create(KeyValuePair<string, string> row) => new() { _visualData = StageVisualData.Create(row) };
}
