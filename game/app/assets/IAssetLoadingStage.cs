namespace Core.Loading.AssetLoading;

/// <summary>What loading screens tell of a download.</summary>
public interface IAssetLoadingStage
{
    bool IsDownloading { get; }

    long DownloadingSizeBytes { get; }

    /// <summary>From 0 to 1.</summary>
    float DownloadProgress { get; }

    /// <summary>Whether the asset is there.</summary>
    bool Success { get; }
}
