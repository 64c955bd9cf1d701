using Core.Loading.AssetLoading;
using Core.Utils;

namespace UI.Screens;

internal static class DownloadText
{
    /// <summary>Such as "( 1.5 MB / 3 MB )"; null when nothing is downloaded now.</summary>
    public static string? Of(IAssetLoadingStage stage)
    {
        if (!stage.IsDownloading || stage.DownloadingSizeBytes <= 0) return null;
        long done = (long)(stage.DownloadProgress * (double)stage.DownloadingSizeBytes);
        return $"( {FileUtils.BytesToHumanReadable(done)} / {FileUtils.BytesToHumanReadable(stage.DownloadingSizeBytes)} )";
    }
}
