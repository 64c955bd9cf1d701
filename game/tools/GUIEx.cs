namespace Ombrix;

/// <summary>Lets a tool's window find out whether anything was changed within a stretch of it. Stretches can nest.</summary>
public static class GUIEx
{
    /// <summary>Set by whatever changes a value.</summary>
    public static ref bool Changed => ref ProcessState.Of<State>().Changed;

    private static Stack<bool> ChangedStack => ProcessState.Of<State>().ChangedStack;

    public static void BeginChangeCheck()
    {
        ChangedStack.Push(Changed);
        Changed = false;
    }

    /// <summary>Whether something changed since the matching beginning; true when there was none.</summary>
    public static bool EndChangeCheck()
    {
        if (!ChangedStack.TryPop(out bool changedBefore)) return Changed = true;
        bool changed = Changed;
        Changed |= changedBefore;
        return changed;
    }

    /// <summary>A check that ends when it is first asked, or disposed.</summary>
    public sealed class ChangeCheckScope : IDisposable
    {
        private bool? _changed;

        public ChangeCheckScope() => BeginChangeCheck();

        public bool changed => _changed ??= EndChangeCheck();

        public void Dispose() => _ = changed;
    }

    private sealed class State
    {
        public readonly Stack<bool> ChangedStack = new();
        public bool Changed;
    }
}
