namespace Veltrane;

public class CurrencyDataAsset : StaticDataAsset<CurrencyData, ICurrencyData>
{
    private int visualDataSlot = 0;

    public override void Load(IStaticDataManager staticDataManager)
    {
        _data.SetVisuals(VisualDataManager.Instance.GetCurrencyVisualData(visualDataSlot));
        base.Load(staticDataManager);
    }
}
