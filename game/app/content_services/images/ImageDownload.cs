/*
 * Holds the state of one picture's download: the downloader counts attempts and ends it through
 * Succeed or Fail, while callers await the task of Operation.
 */
namespace Services.Images;

public class ImageDownload(string url)
{
    public bool Success { get; private set; }

    public bool Downloading { get; private set; } = true;

    public string URL { get; } = url;

    /// <summary>The attempts so far.</summary>
    public int Tries { get; set; }

    public int MaxTries => 10;

    /// <summary>Why the last attempt failed.</summary>
    public Exception? Exception { get; private set; }

    public TaskCompletionSource<Sprite> Operation { get; } = new();

    public void Succeed(Sprite image)
    {
        (Success, Downloading) = (true, false);
        // Set after the flags, because awaiting callers may resume inside this call and must find
        // the final state.
        Operation.SetResult(image);
    }

    public void Fail(Exception exception)
    {
        (Exception, Downloading) = (exception, false);
        Operation.SetException(exception);
    }
}
