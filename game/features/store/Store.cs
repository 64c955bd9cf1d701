using Veltrane;

namespace Services.StoreService;

/// <summary>Carries out what the player buys. Nothing is on sale yet.</summary>
[Unfinished("nothing can be bought")]
public class Store(DependencyContainer container)
{
    protected readonly DependencyContainer _container = container;
}
