/*
 * Keeps three debug values in one State object held by ProcessState, and returns them by
 * reference, so that callers can assign through the property. The recording methods have empty
 * bodies, so calls to them change nothing.
 */
namespace Ombrix;

/// <summary>Places to hang a profiler on. Nothing hangs there.</summary>
public static class DevTools
{
    public static ref bool DebugAnalytics => ref ProcessState.Of<State>().DebugAnalytics;

    public static ref int TradeCooldown => ref ProcessState.Of<State>().TradeCooldown;

    public static ref bool Visible => ref ProcessState.Of<State>().Visible;

    public static void AppBecameInteractable() { }

    public static void RecordPoint(string name) { }

    public static void StartRecordRange(string name) { }

    public static void StopRecordRange(string name) { }

    private sealed class State
    {
        public bool DebugAnalytics, Visible;
        public int TradeCooldown;
    }
}
