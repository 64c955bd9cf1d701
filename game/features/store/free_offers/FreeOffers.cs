using Veltrane;

namespace Core;

/// <summary>Rewards for things done outside the game. None can be done yet.</summary>
[Unfinished("no offer can be completed")]
public class FreeOffers(DependencyContainer container)
{
    protected readonly DependencyContainer _container = container;
}
