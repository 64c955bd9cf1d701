namespace Services.AssetBundles;

/// <summary>The way to content that is not shipped inside the game.</summary>
public interface IAssetManager
{
    /// <summary>The one handle of that key.</summary>
    RemoteAsset<T> GetRemoteAsset<T>(string key) where T : class;
}
