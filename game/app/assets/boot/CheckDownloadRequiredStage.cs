using Core.Analytics;
using Services.AssetBundles;
using UI.NativeDialogs;

namespace Core.Loading.BootLoading.LoadingStages;

/// <summary>Tells the player of a large download before it begins.</summary>
public class CheckDownloadRequiredStage(string name, params Func<IRemoteAsset>[] remoteAssetResolvers) : LoadingStage(name)
{
    private const long SmallestLargeDownload = 11 * 1024 * 1024;

    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        IRemoteAsset[] assets = Array.ConvertAll(remoteAssetResolvers, resolve => resolve());
        SetProgress(50);
        long total = (await Task.WhenAll(assets.Select(MissingBytes))).Sum();
        SetProgress(100);
        if (total >= SmallestLargeDownload) await Tell(total);
        LoadingAnalytics.Instance.CompleteStep(Name);
    }

    private static async Task<long> MissingBytes(IRemoteAsset asset) => await asset.AssetExistsAsync() ? await asset.GetDownloadSizeAsync() : 0;

    private static Task Tell(long bytes)
    {
        var closed = new TaskCompletionSource();
        NativeDialog dialog = DownloadRequiredNativeDialog.Create(bytes);
        dialog.Closed += closed.SetResult;
        dialog.Show();
        return closed.Task;
    }
}
