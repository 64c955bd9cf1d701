namespace Platform;

/// <summary>How a stand-in behaves. Tests let it fail, take its time or be out of reach.</summary>
public sealed class Conduct(Surroundings surroundings)
{
    public TimeSpan Delay { get; set; } = TimeSpan.FromMilliseconds(20);

    /// <summary>Puts this one alone out of reach.</summary>
    public bool IsOffline { get; set; }

    /// <summary>Every request fails with this, if it is set.</summary>
    public Exception? Failure { get; set; }

    public bool IsReachable => !IsOffline && !surroundings.IsOffline && Failure is null;

    /// <summary>What every answer waits for first.</summary>
    public async Task Answer(CancellationToken cancellation = default)
    {
        await Task.Delay(Delay, surroundings.Time, cancellation).ConfigureAwait(false);
        if (IsOffline || surroundings.IsOffline) throw new IOException("The network cannot be reached.");
        if (Failure != null) throw Failure;
    }
}
