using Veltrane;

namespace Services.StoreService;

/// <summary>Keeps the special offers. There are none yet.</summary>
public class PromotionsManager(DependencyContainer container)
{
    protected readonly DependencyContainer _container = container;

    public void Cleanup()
    {
    }
}
