/*
 * Looks up the visuals by slot number and attaches them before the base load, which then handles a
 * complete record.
 */
namespace Veltrane;

public class CollectorEntityDataAsset : StaticDataAsset<CollectorEntityData, ICollectorEntityData>
{
    private int _visualDataSlot = 0;

    public override void Load(IStaticDataManager staticDataManager)
    {
        _data.SetVisuals(VisualDataManager.Instance.GetCollectorVisualData(_visualDataSlot));
        base.Load(staticDataManager);
    }
}
