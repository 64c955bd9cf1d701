using Veltrane;
using Vuxo.Utils;

namespace UI;

/// <summary>The place of a collector in the town. It loads the collector's own template, through the loader beside it.</summary>
public class CollectorLoader : Component
{
    /// <summary>Null until the template has come, and on a place that the stage has no collector for.</summary>
    public Collector? Collector { get; private set; }

    public void Initialize(ICollectorEntity collectorEntity)
    {
        AddressablePrefab prefab = Get<AddressablePrefab>()!;
        prefab.OnLoadComplete += () =>
        {
            Collector = GetInChildren<Collector>(inactive: true)!;
            Collector.Initialize(collectorEntity);
        };
        prefab.SetReference(collectorEntity.GetVisuals()?.CollectorTemplate ?? default);
        prefab.LoadAsset();
    }
}
