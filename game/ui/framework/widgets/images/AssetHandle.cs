using Platform.AssetDelivery;
using Services.AssetBundles;
using Veltrane;

namespace Vuxo.Utils;

/// <summary>One loading of an asset, downloaded first if it has to be. Several who load the same one don't depend on each other.</summary>
internal sealed class AssetHandle<T> where T : class
{
    private readonly CancellationTokenSource _cancellation = new();
    private readonly Task<T> _loading;

    public AssetHandle(Named<T> reference) =>
        _loading = reference.Name is { } key
            ? PlatformWork.Run($"{typeof(T).Name} {key}", () => Load(AssetManager.Delivery, key, _cancellation.Token))
            : Task.FromResult(reference.Asset!);

    public bool IsDone => _loading.IsCompleted;

    public Exception? Failure => _loading.Exception?.GetBaseException();

    /// <summary>Only once it is done, so that nothing waits here.</summary>
    public T Asset => IsDone ? _loading.GetAwaiter().GetResult() : throw new InvalidOperationException("The asset is still loading");

    public void Release() => _cancellation.Cancel();

    private static async Task<T> Load(IAssetDelivery delivery, string key, CancellationToken cancellation)
    {
        var progress = new Progress<float>();
        await delivery.DownloadAsync(key, progress, cancellation);
        return await delivery.LoadAsync<T>(key, progress, cancellation);
    }
}
