using System.Collections;

namespace UI;

/// <summary>Plays each time its object appears, after a moment.</summary>
public abstract class AppearEffect : Component
{
    private Routine? _running;

    protected abstract float Delay { get; }

    /// <summary>Hides the object at once.</summary>
    protected abstract void Begin();

    protected abstract IEnumerator Appear();

    protected override void OnEnabled()
    {
        Begin();
        _running = StartRoutine(Play());
    }

    protected override void OnDisabled() => StopRoutine(_running);

    private IEnumerator Play()
    {
        yield return new WaitSeconds(Delay);
        yield return Appear();
    }
}
