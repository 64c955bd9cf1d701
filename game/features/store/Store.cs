using Veltrane;

namespace Services.StoreService;

/// <summary>Carries out what the player buys. Nothing is on sale yet.</summary>
public class Store(DependencyContainer container)
{
    protected readonly DependencyContainer _container = container;
}
