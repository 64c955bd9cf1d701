/*
 * Serves the given bytes, then throws an IOException where a stream would report its end, so that
 * the reader meets a lost connection and not merely a short answer.
 */
namespace Platform.GameServer;

/// <summary>An answer that breaks off: after these bytes the connection is lost.</summary>
internal sealed class BrokenStream(byte[] start) : MemoryStream(start)
{
    /// <summary>
    /// The other Read and ReadAsync overrides end here, so the asynchronous ones also throw
    /// directly from the call.
    /// </summary>
    public override int Read(Span<byte> buffer) => base.Read(buffer) is > 0 and var count ? count : throw Lost();

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override Task<int> ReadAsync(byte[] buffer, int offset, int count, CancellationToken cancellation) =>
        Task.FromResult(Read(buffer, offset, count));

    public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellation = default) => new(Read(buffer.Span));

    /// <summary>
    /// Copying fails at once and passes on none of the bytes.
    /// </summary>
    public override void CopyTo(Stream destination, int bufferSize) => throw Lost();

    public override Task CopyToAsync(Stream destination, int bufferSize, CancellationToken cancellation) => throw Lost();

    private static IOException Lost() => new("The connection was lost.");
}
