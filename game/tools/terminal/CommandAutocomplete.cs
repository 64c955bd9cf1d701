namespace Vuxo.DebugTerminal;

/// <summary>Completes the last word of a line.</summary>
public class CommandAutocomplete
{
    private readonly List<string> _knownWords = [];

    public void Register(string word) => _knownWords.Add(word.ToLowerInvariant());

    /// <summary>Writes the word on as far as all matches agree, and tells them.</summary>
    public string[] Complete(ref string line)
    {
        int wordStart = line.LastIndexOf(' ') + 1;
        string begun = line[wordStart..].ToLowerInvariant();
        string[] matches = [.. _knownWords.Where(word => word.StartsWith(begun, StringComparison.Ordinal))];
        if (matches.Length > 0) line = line[..wordStart] + matches.Aggregate((common, word) => common[..common.AsSpan().CommonPrefixLength(word)]);
        return matches;
    }
}
