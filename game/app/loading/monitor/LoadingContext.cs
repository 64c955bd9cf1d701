using Veltrane;

namespace Core.LoadingSequence;

/// <summary>Composes what loading itself needs. The game's services come later, with the main scene.</summary>
public class LoadingContext : IContext
{
    public DependencyContainer Bind()
    {
        var container = new DependencyContainer();
        container.Bind<ILoadingSequenceMonitor>(new LoadingSequenceMonitor());
        return container;
    }
}
