using System.Collections;

namespace Core.Utils;

/// <summary>Runs routines for plain objects, which are no components themselves.</summary>
public class CoroutineRunner : Component
{
    /// <summary>Starts the routine and returns a function that stops it, which may also be called when the runner is gone.</summary>
    public Action RunCoroutine(IEnumerator routine)
    {
        Routine running = StartRoutine(routine);
        return () =>
        {
            if (this.Exists()) StopRoutine(running);
        };
    }
}
