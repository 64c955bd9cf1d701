/*
 * Remembers the bound INudgeable and passes binding and unbinding on to hooks for subclasses.
 */
namespace Features.NudgeFeature;

/// <summary>Watches one thing that a player can get stuck on.</summary>
public class NudgeHandlerBase : Component
{
    public INudgeable? Nudgeable { get; private set; }

    public void Bind(INudgeable nudgeable)
    {
        Nudgeable = nudgeable;
        OnBind(nudgeable);
    }

    /// <summary>
    /// Clears Nudgeable before the hook runs, so OnUnbind must work from its argument; OnBind may
    /// use either.
    /// </summary>
    public void Unbind(INudgeable nudgeable)
    {
        Nudgeable = null;
        OnUnbind(nudgeable);
    }

    protected virtual void OnBind(INudgeable nudgeable)
    {
    }

    protected virtual void OnUnbind(INudgeable nudgeable)
    {
    }

    protected override void OnDestroyed() => Nudgeable = null;
}
