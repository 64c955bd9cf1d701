namespace Bake;

/// <summary>What an author must mend, a line for each fault, in the form "FILE(LINE): error BAKE: …".</summary>
public sealed class BakeException(params IReadOnlyList<string> lines) : Exception(string.Join('\n', lines))
{
    public IReadOnlyList<string> Lines { get; } = lines;

    public static BakeException At(string file, int line, string what) => new($"{file}({line}): error BAKE: {what}");
}
