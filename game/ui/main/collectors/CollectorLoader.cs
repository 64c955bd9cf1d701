using Veltrane;

namespace UI;

/// <summary>The place of a collector in the town. So far it stays empty.</summary>
[Unfinished("the collector isn't shown")]
public class CollectorLoader : Component
{
    public ICollectorEntity? CollectorEntity { get; private set; }

    public void Initialize(ICollectorEntity collectorEntity) => CollectorEntity = collectorEntity;
}
