using Veltrane;

namespace Services.StoreService;

/// <summary>Keeps the special offers. There are none yet.</summary>
[Unfinished("no promotion is triggered")]
public class PromotionsManager(DependencyContainer container)
{
    protected readonly DependencyContainer _container = container;

    public void Cleanup()
    {
    }
}
