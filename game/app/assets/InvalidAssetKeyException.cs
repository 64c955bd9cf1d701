namespace Services.AssetBundles;

public class InvalidAssetKeyException(string key) : Exception($"{key} does not exist in the catalogue of assets.");
