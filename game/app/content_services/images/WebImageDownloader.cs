/*
 * Downloads pictures over the game's HTTP client and keeps them by URL. DownloadImageAsync hands
 * out the task of an ImageDownload at once, while Run works on in the background, repeating Fetch
 * until the download has succeeded or failed. Fetch turns its errors into
 * ImageDownloaderException, the one type that Run retries.
 */
using Server;
using Veltrane;

namespace Services.Images;

public class WebImageDownloader : Component, IImageDownloader
{
    private readonly Dictionary<string, ImageDownload> _imageDownloads = [];
    private readonly TimeSpan _waitInBetweenTries = TimeSpan.FromSeconds(1);

    public Task<Sprite> DownloadImageAsync(string URL)
    {
        if (string.IsNullOrEmpty(URL)) throw new ArgumentException("Download URL must not be null or empty");
        // Only a successful entry is reused. A failed one is replaced, so a later request begins
        // again with no tries counted.
        if (_imageDownloads.TryGetValue(URL, out ImageDownload? known) && known.Success) return known.Operation.Task;
        var download = new ImageDownload(URL);
        _imageDownloads[URL] = download;
        Run(download).DoNotAwait();
        return download.Operation.Task;
    }

    public void Load(Action<IService>? callback = null) => _imageDownloads.Clear();

    /// <summary>What still runs ends by itself, and whoever asked for it gets it.</summary>
    public void Cleanup() => _imageDownloads.Clear();

    private async Task Run(ImageDownload download)
    {
        while (download.Downloading)
        {
            download.Tries++;
            try
            {
                // Succeed clears Downloading, which ends the loop.
                download.Succeed(await PlatformWork.Run("image: " + download.URL, () => Fetch(download.URL)));
            }
            catch (ImageDownloaderException failure) when (download.Tries < download.MaxTries)
            {
                Debug.LogWarning($"{download.URL}: {failure.Message}");
                // With ten tries allowed, failures 1 to 9 wait a second here; the tenth misses the
                // filter and goes to Fail.
                await Clock.Delay(_waitInBetweenTries);
            }
            catch (ImageDownloaderException failure)
            {
                download.Fail(failure);
            }
        }
    }

    private static async Task<Sprite> Fetch(string url)
    {
        try
        {
            using HttpResponseMessage answer = await GameNetwork.Current.Client.GetAsync(new Uri(url));
            if (!answer.IsSuccessStatusCode)
                throw new ImageDownloaderException($"HTTP {(int)answer.StatusCode} {answer.ReasonPhrase}", isNetworkError: false, isHttpError: true);
            return Sprite.FromImage(url, await answer.Content.ReadAsByteArrayAsync())
                ?? throw new ImageDownloaderException("The answer is no picture", isNetworkError: true, isHttpError: false);
        }
        catch (Exception failure) when (failure is not ImageDownloaderException)
        {
            // Network errors, timeouts and bad addresses must be wrapped, since another exception
            // type would leave Run with the caller's task never completed. The filter lets the two
            // exceptions thrown above keep their flags.
            throw new ImageDownloaderException(failure.Message, isNetworkError: true, isHttpError: false);
        }
    }
}
