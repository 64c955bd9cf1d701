/*
 * Gives the dialogs and cards of the coupon sale their look from the server's config. Decorate
 * colours the backgrounds at once and starts loading the pattern without waiting for it. The load
 * looks in a small cache by address first, then downloads, and a failure ends in a hidden pattern
 * instead of an exception.
 */
using Server;
using Services.Images;

namespace Core;

// Each sale brings its own colours and pattern.
public partial class CouponSaleService
{
    private const int MaxCachedImages = 10;

    /// <summary>
    /// Kept in the order of adding, so index 0 is the oldest entry. A hit doesn't move an entry
    /// back.
    /// </summary>
    private readonly OrderedDictionary<string, Sprite> _imageCache = [];

    public static Color BackgroundColor => ColorOf(ServerRemoteConfig.Instance.CouponSaleBackgroundColor);

    public static void DisableTargets(params Picture?[] targetImages)
    {
        foreach (Picture? target in targetImages) target?.Enabled = false;
    }

    /// <summary>Tints the backgrounds now, and shows the pattern when it has come.</summary>
    public void Decorate(Picture[] backgrounds, Picture[] patterns)
    {
        foreach (Picture background in backgrounds) background.Color = BackgroundColor;
        LoadPatternImageAsync(ServerRemoteConfig.Instance.CouponSalePatternUrl, ServerRemoteConfig.Instance.CouponSalePatternColor, patterns).DoNotAwait();
    }

    /// <summary>Without a picture to be had, the targets show nothing.</summary>
    public async Task LoadPatternImageAsync(string? url, string patternColor, params Picture[] targetImages)
    {
        // Hidden before the wait, so that no earlier picture shows meanwhile and a failed load
        // needs no clearing up.
        DisableTargets(targetImages);
        if (string.IsNullOrWhiteSpace(url) || await GetPatternImage(url) is not { } pattern) return;
        // A target can be destroyed while the download runs.
        foreach (Picture target in targetImages.Where(target => target.Exists()))
            (target.Sprite, target.Color, target.Enabled) = (pattern, ColorOf(patternColor), true);
    }

    /// <summary>
    /// Failures aren't cached, so the next call tries the download again.
    /// </summary>
    public async Task<Sprite?> GetPatternImage(string url) => _imageCache.GetValueOrDefault(url) ?? await DownloadPatternImage(url);

    /// <summary>Null, after a warning, when it can't be had.</summary>
    public async Task<Sprite?> DownloadPatternImage(string url)
    {
        try
        {
            Sprite pattern = await PexilLoader.Instance.DependencyContainer!.Resolve<IImageDownloader>().DownloadImageAsync(url);
            // With 10 pictures held, an eleventh address drops the oldest; an address that is
            // already held is replaced without dropping any.
            if (_imageCache.Count >= MaxCachedImages && !_imageCache.ContainsKey(url)) _imageCache.RemoveAt(0);
            return _imageCache[url] = pattern;
        }
        catch (Exception failure)
        {
            Debug.LogWarning($"[CouponSale] Could not download image from {url}: {failure.Message}");
            return null;
        }
    }

    /// <summary>
    /// Text that can't be read as a colour gives white.
    /// </summary>
    private static Color ColorOf(string html) => Color.TryParse(html, out Color color) ? color : Color.White;
}
