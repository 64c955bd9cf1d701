using System.Collections;

namespace Services.AssetBundles;

/// <summary>The way to content that is not shipped inside the game.</summary>
public interface IAssetManager
{
    Task InitializeAsync();

    /// <summary>The one handle of that key. A key always stands for one type.</summary>
    RemoteAsset<T> GetRemoteAsset<T>(string key) where T : class;

    /// <summary>Runs steps for a handle and gives what stops them; null when the manager is gone and nothing runs.</summary>
    Action? RunCoroutine(IEnumerator routine);

    void ReleaseAsset(string key);
}
