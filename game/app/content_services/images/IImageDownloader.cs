using Veltrane;

namespace Services.Images;

/// <summary>Fetches pictures that servers name. Each is fetched once and then kept.</summary>
public interface IImageDownloader : IService
{
    /// <summary>Fails with an <see cref="ImageDownloaderException"/> after ten attempts.</summary>
    Task<Sprite> DownloadImageAsync(string URL);
}
