using Veltrane;

namespace Core;

/// <summary>Only opens dialogs: the collections have a scene of their own, without screens and bars.</summary>
public class CollectionsScreenManager : ScreenManager
{
    public override Task LateInitalize(DependencyContainer container, CancellationToken cancellationToken) => Task.CompletedTask;

    public override bool IsClearMainScreen() => !AreModalsQueued;
}
