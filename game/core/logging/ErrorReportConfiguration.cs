namespace Core.Logging;

public sealed record ErrorReportConfiguration
{
    public bool Enabled { get; init; }

    /// <summary>Whether exceptions that only reached the engine's log are reported too.</summary>
    public bool HandleUnhandledExceptions { get; init; }

    /// <summary>Passed on to the service, which knows how to catch them where that is possible.</summary>
    public bool CaptureNativeCrashes { get; init; }

    /// <summary>The share of reports that is sent, from 0 to 1.</summary>
    public float SamplingRate { get; init; } = 1;
}
