/*
 * Wraps a currency's look in an asset, read from table rows by Create.
 */
namespace Veltrane;

public class CurrencyVisualDataAsset : VisualDataAsset<CurrencyVisualData>
{
    public static CurrencyVisualDataAsset Create(IEnumerable<KeyValuePair<string, string>> rows) => new() { _visualData = CurrencyVisualData.Create(rows) };
}
