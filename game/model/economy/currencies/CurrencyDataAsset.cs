/*
 * Wraps a CurrencyData record and, on Load, attaches the visuals found for its slot before the
 * base class loads it.
 */
namespace Veltrane;

public class CurrencyDataAsset : StaticDataAsset<CurrencyData, ICurrencyData>
{
    private int visualDataSlot = 0;

    /// <summary>Stands for a record that is loaded already.</summary>
    public static CurrencyDataAsset Of(CurrencyData data) => new() { _data = data };

    public override void Load(IStaticDataManager staticDataManager)
    {
        // Needs the record to be set already, and VisualDataManager to have its instance.
        _data.SetVisuals(VisualDataManager.Instance.GetCurrencyVisualData(visualDataSlot));
        base.Load(staticDataManager);
    }
}
