namespace Vuxo.Bundles;

/// <summary>Content packs that lie beside the program, one for each level, loaded by name.</summary>
public static class BundleManager
{
    public const string AssetBundleFolder = "AssetBundles";

    private static Dictionary<string, ContentPack> LevelBundles => ProcessState.Of<State>().LevelBundles;

    public static string GetRuntimeBundlePath() => Path.Combine(AppContext.BaseDirectory, AssetBundleFolder);

    /// <summary>Null when there is no such bundle. Upper and lower case make no difference once it is loaded.</summary>
    public static ContentPack? LoadLevelAssetBundle(string name)
    {
        string key = name.ToLowerInvariant(), file = Path.Combine(GetRuntimeBundlePath(), name);
        if (!LevelBundles.TryGetValue(key, out ContentPack? bundle) && File.Exists(file)) LevelBundles[key] = bundle = new ContentPack(file);
        return bundle;
    }

    public static void ReleaseLevelAssetBundle(string name)
    {
        string key = name.ToLowerInvariant();
        if (!LevelBundles.Remove(key)) LogError($"Trying to remove a bundle ({key}) that does not exist");
    }

    private static void LogError(string message) => Debug.LogError("<color=blue><b>BundleManager: </b></color>" + message);

    private sealed class State
    {
        public readonly Dictionary<string, ContentPack> LevelBundles = [];
    }
}
