namespace Platform;

/// <summary>How a stand-in behaves. Tests let it fail, take its time or be out of reach.</summary>
public sealed class Conduct(TimeProvider time)
{
    public TimeSpan Delay { get; set; } = TimeSpan.FromMilliseconds(20);

    public bool IsOffline { get; set; }

    /// <summary>Every request fails with this, if it is set.</summary>
    public Exception? Failure { get; set; }

    /// <summary>What every answer waits for first.</summary>
    public async Task Answer(CancellationToken cancellation = default)
    {
        await Task.Delay(Delay, time, cancellation).ConfigureAwait(false);
        if (IsOffline) throw new IOException("The network cannot be reached.");
        if (Failure != null) throw Failure;
    }
}
