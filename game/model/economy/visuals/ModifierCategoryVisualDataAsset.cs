/*
 * Wraps a modifier category's look in an asset, read from table rows by Create.
 */
namespace Veltrane;

public class ModifierCategoryVisualDataAsset : VisualDataAsset<ModifierCategoryVisualData>
{
    public static ModifierCategoryVisualDataAsset Create(IEnumerable<KeyValuePair<string, string>> rows) => new() { _visualData = ModifierCategoryVisualData.Create(rows) };
}
