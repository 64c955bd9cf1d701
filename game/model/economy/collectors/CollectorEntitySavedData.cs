/*
 * Adds a saved flag for the first collection, which decides the cycle length.
 */
namespace Veltrane;

public class CollectorEntitySavedData : BaseCollectorEntitySavedData, ICollectorEntitySavedData
{
    public bool _hasCollected;

    public bool hasCollected => _hasCollected;

    public void Collect() => _hasCollected = true;
}
