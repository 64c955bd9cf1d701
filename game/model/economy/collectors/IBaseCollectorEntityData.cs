/*
 * Names the definition and balance records on which a collector is built.
 */
namespace Veltrane;

public interface IBaseCollectorEntityData : IStaticData, IVisualEntityData<ICollectorVisualData>
{
    string baseCollectorDataId { get; }

    string balanceDataId { get; }
}
