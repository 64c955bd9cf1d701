namespace Tests.Tools.Playthrough;

/// <summary>The warnings that a healthy game gives again and again, each with its reason.</summary>
internal static class IntendedWarnings
{
    private static readonly string[] Texts =
    [
    ];

    public static bool Include(string warning) => Array.Exists(Texts, warning.Contains);
}
