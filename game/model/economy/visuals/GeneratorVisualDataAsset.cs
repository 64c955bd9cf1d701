/*
 * Wraps a business's look in an asset and shows the record's id as its own.
 */
namespace Veltrane;

public class GeneratorVisualDataAsset : VisualDataAsset<GeneratorVisualData>
{
    public string id => _visualData.id;

    public static GeneratorVisualDataAsset Create(IEnumerable<KeyValuePair<string, string>> rows) => new() { _visualData = GeneratorVisualData.Create(rows) };
}
