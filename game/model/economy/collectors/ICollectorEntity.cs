/*
 * Gives typed access to the records of a collector, which the base interface exposes in general
 * form.
 */
namespace Veltrane;

public interface ICollectorEntity : IBaseCollectorEntity, IVisualEntity<ICollectorVisualData>
{
    ICollectorEntityData collectorEntityData { get; }

    ICollectorEntitySavedData collectorEntitySavedData { get; }

    ICollectorBalanceData collectorBalanceData { get; }

    ICollectorData collectorData { get; }
}
