using System.Runtime;

namespace Desktop;

/// <summary>
/// Most of a start, and of a dialog's first showing, is spent compiling. The runtime notes in a file beside the program what
/// one run has needed, and compiles that ahead in the next, on another core. Where it can't write there, nothing changes.
/// </summary>
public static class HeadStart
{
    private const string Name = "Brindlewick.profile";

    public static string File => Path.Combine(AppContext.BaseDirectory, Name);

    /// <summary>Called first of all. The notes are written when the program ends.</summary>
    public static void Take()
    {
        ProfileOptimization.SetProfileRoot(AppContext.BaseDirectory);
        ProfileOptimization.StartProfile(Name);
    }
}
