namespace Platform.CrashReports;

/// <summary>One exception with the facts that belong to it.</summary>
public sealed record ErrorReport(Exception Exception)
{
    public Dictionary<string, string?> Attributes { get; } = [];
}
