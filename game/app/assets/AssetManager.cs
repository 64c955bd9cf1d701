using System.Collections;
using Localization;
using Platform.AssetDelivery;
using Veltrane;

namespace Services.AssetBundles;

public class AssetManager : Component, IAssetManager, IService
{
    private readonly Dictionary<string, IReleaseable> _remoteAssets = [];

    /// <summary>The service behind it all.</summary>
    public static IAssetDelivery Delivery
    {
        get => ProcessState.Of<State>().Delivery;
        internal set => ProcessState.Of<State>().Delivery = value;
    }

    public Task InitializeAsync() => PlatformWork.Run("assets: initialize", Delivery.InitializeAsync);

    public RemoteAsset<T> GetRemoteAsset<T>(string key) where T : class
    {
        if (string.IsNullOrEmpty(key)) throw new ArgumentException("Null or Empty key given");
        if (!_remoteAssets.TryGetValue(key, out IReleaseable? known)) _remoteAssets[key] = known = new RemoteAsset<T>(key, this);
        return known as RemoteAsset<T>
            ?? throw new ArgumentException($"Unable to cast {known} to RemoteAsset<{typeof(T)}> - Key: {key}");
    }

    public Action? RunCoroutine(IEnumerator routine)
    {
        if (!this.Exists() || !Object.Exists()) return null;
        Routine running = StartRoutine(routine);
        return () => StopRoutine(running);
    }

    public void ReleaseAsset(string key)
    {
        if (!_remoteAssets.TryGetValue(key, out IReleaseable? asset)) return;
        try
        {
            asset.Release();
        }
        catch (Exception failure)
        {
            Debug.LogError($"Could not release asset {key}: {failure.Message}");
        }
    }

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
        foreach (IReleaseable asset in _remoteAssets.Values) asset.Release();
        _remoteAssets.Clear();
    }

    protected override void OnDisabled()
    {
        try
        {
            Cleanup();
        }
        catch (OperationCanceledException)
        {
            // Whoever waited for an asset is gone with the scene.
        }
    }

    private sealed class State
    {
        public IAssetDelivery Delivery = new LocalAssetDelivery(
            key => Templates.Has(key) || PhraseFiles.Game.Exists(key) || AuthoredData.Game.Exists(key), Load, StandIns.Surroundings);

        private static object Load(Type type, string key) =>
            type == typeof(Sprite) || type == typeof(Template) ? Assets.Load(type, key)
            : type == typeof(TextAsset) ? PhraseFiles.Game.Load(key)
            : AuthoredData.Game.Load<IDataAsset>(key);
    }
}
