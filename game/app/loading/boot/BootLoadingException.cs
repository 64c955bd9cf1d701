namespace Core.Loading.BootLoading;

/// <summary>A stage of the game's start failed.</summary>
/// <param name="report">What had become of every stage by then, as JSON.</param>
public class BootLoadingException(string message, Exception innerException, string report) : Exception(message, innerException)
{
    public string Report { get; } = report;
}
