using System.Collections;

namespace UI;

/// <summary>For countdowns.</summary>
public static class Ticking
{
    private static readonly WaitSeconds Second = new(1);

    /// <summary>Does it now and once a second from then on, until the component's object is hidden.</summary>
    public static Routine EverySecond(this Component owner, Action tick)
    {
        return owner.StartRoutine(Steps());

        IEnumerator Steps()
        {
            while (true)
            {
                if (owner.Enabled) tick();
                yield return Second;
            }
        }
    }
}
