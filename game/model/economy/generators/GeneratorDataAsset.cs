/*
 * Looks up the visuals by slot and attaches them before the base class loads, so
 * VisualDataManager.Instance must exist by then.
 */
namespace Veltrane;

public class GeneratorDataAsset : StaticDataAsset<GeneratorData, IGeneratorData>
{
    [VisualDataSlot(VisualDataSlotType.Generator)]
    private int visualDataSlot;

    public int VisualDataSlot => visualDataSlot;

    public override void Load(IStaticDataManager staticDataManager)
    {
        _data.SetVisuals(VisualDataManager.Instance.GetGeneratorVisualData(visualDataSlot));
        base.Load(staticDataManager);
    }
}
