using Core;
using Veltrane;

namespace UI;

/// <summary>For a map that has its collectors built in: gives those below it the stage's collectors, in order. Spare ones stay inert.</summary>
public class Collectors : Component
{
    public Collector[] CollectorElements { get; private set; } = [];

    protected override void OnStarted()
    {
        CollectorElements = [.. GetAllInChildren<Collector>()];
        ICollectorEntity[] collectors = PexilLoader.Instance.DependencyContainer!.Resolve<ICollectorManager>().GetCollectors();
        foreach ((Collector element, ICollectorEntity collector) in CollectorElements.Zip(collectors)) element.Initialize(collector);
    }
}
