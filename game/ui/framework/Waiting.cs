using System.Collections;
using Core;
using Veltrane;

namespace UI;

/// <summary>How components await their moment.</summary>
public static class Waiting
{
    private static readonly WaitSeconds Second = new(1), HalfASecond = new(0.5f);

    private static DependencyContainer Container => PexilLoader.Instance.DependencyContainer!;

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

    /// <summary>
    /// Tells the player something when nothing is between them and the town: whoever opens a dialog then makes all others wait.
    /// Forgotten when the component's object is hidden.
    /// </summary>
    public static Routine OnceTownIsClear(this Component owner, Action tell)
    {
        return owner.StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return Second;
            // The dialogs with which the game begins open when it has loaded, and they come first.
            while (!PexilLoader.Instance.IsLoaded || !Container.Resolve<ScreenManager>().IsClearMainScreen()) yield return HalfASecond;
            tell();
        }
    }

    /// <summary>Does it at once, or when the story that plays has ended, unless the component has gone by then.</summary>
    public static void AfterTutorial(this Component owner, Action next)
    {
        var tutorials = Container.Resolve<IPlotPointService>().plotPointController;
        if (tutorials.isPlaying) tutorials.onSequenceEnded += OnEnded;
        else next();

        void OnEnded(object sequence)
        {
            tutorials.onSequenceEnded -= OnEnded;
            if (owner.Exists()) next();
        }
    }
}
