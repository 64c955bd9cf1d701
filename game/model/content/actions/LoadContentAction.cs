namespace Veltrane;

/// <summary>Loads a content. Its listeners hear of it when the content is there.</summary>
public abstract class LoadContentAction : PooledEvent, IAction
{
    public override Type[] dispatchAs => DispatchAs<LoadContentAction>.Own;

    public IContent content { get; protected set; } = null!;

    public abstract void Do();

    public override void OnReturnToPool() => content = null!;
}
