using Core;

namespace Veltrane;

/// <summary>Ends the running stage. The registries empty themselves on hearing of it, before another content is loaded.</summary>
public class ClearContentAction : PooledEvent, IAction
{
    public override Type[] dispatchAs => DispatchAs<ClearContentAction>.Own;

    /// <summary>Like every action it is loaded before it is queued, though it needs neither of them.</summary>
    public void Load(UserSavedData userSavedData, IContent? content)
    {
    }

    public void Do() => PexilLoader.Instance.EndStage();
}
