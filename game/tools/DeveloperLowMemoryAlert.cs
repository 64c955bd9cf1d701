/*
 * Listens for the low-memory signal on Android only and answers it with a routine. Flash blinks
 * the object five times, half a second on and half off, so for about five seconds, then leaves it
 * lit while waiting for a press.
 */
using System.Collections;

namespace Core;

/// <summary>Flashes in a debug build when the device runs low on memory, and stays until the next tap.</summary>
public class DeveloperLowMemoryAlert : Component
{
    private const int Flashes = 5;

    private static readonly WaitSeconds HalfFlash = new(0.5f);

    [Authored]
    private SceneObject lowMemoryFlasher = null!;

    protected override void OnStarted()
    {
        if (Debug.isDebugBuild && App.Device.Platform == "Android") App.LowMemory += OnLowMemory;
    }

    /// <summary>
    /// Unsubscribing does no harm where OnStarted never subscribed.
    /// </summary>
    protected override void OnDestroyed() => App.LowMemory -= OnLowMemory;

    private void OnLowMemory() => StartRoutine(Flash());

    private IEnumerator Flash()
    {
        for (int i = 0; i < Flashes; i++)
        {
            lowMemoryFlasher.SetActive(true);
            yield return HalfFlash;
            lowMemoryFlasher.SetActive(false);
            yield return HalfFlash;
        }
        lowMemoryFlasher.SetActive(true);
        yield return new WaitUntil(() => InputState.PointerPressed);
        lowMemoryFlasher.SetActive(false);
    }
}
