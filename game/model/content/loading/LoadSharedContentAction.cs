namespace Veltrane;

/// <summary>Builds what all contents share, and the conditions that open features.</summary>
public class LoadSharedContentAction(ILoaderService loaderService, IConditionManager conditionManager) : PooledEvent, IAction
{
    public override Type[] dispatchAs => DispatchAs<LoadSharedContentAction>.Own;

    /// <summary>The result.</summary>
    public ISharedContent sharedContent { get; private set; } = null!;

    public void Load()
    {
    }

    public void Do()
    {
        sharedContent = loaderService.LoadSharedContent();
        conditionManager.RegisterConditions(loaderService.LoadConditions());
    }

    public override void OnReturnToPool() => sharedContent = null!;
}
