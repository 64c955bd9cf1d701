namespace Services.Images;

/// <param name="isNetworkError">No usable answer came.</param>
/// <param name="isHttpError">The server refused.</param>
public class ImageDownloaderException(string message, bool isNetworkError, bool isHttpError) : Exception(message)
{
    public bool IsNetworkError { get; } = isNetworkError;

    public bool IsHttpError { get; } = isHttpError;
}
