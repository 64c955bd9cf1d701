using Veltrane;

namespace Services.AssetBundles;

/// <summary>Registers a content that is shipped inside the game, without the delivery service. The game itself doesn't use this way.</summary>
public static class AssetLoader
{
    private static readonly Type[] LoadOrder =
    [
        typeof(ContentDataAsset), typeof(StageDataAsset), typeof(GeneratorDataAsset), typeof(GeneratorBalanceDataAsset), typeof(CharacterDataAsset),
        typeof(CurrencyDataAsset), typeof(UpgradeableCurrencyDataAsset), typeof(GeneratorUnitTargetSequenceDataAsset),
        typeof(GeneratorUnitTargetDataAsset), typeof(IGuidReferenceableAsset<IRewardData>), typeof(AscensionRewardDataAsset), typeof(GoalDataAsset),
        typeof(BoostDataAsset), typeof(IGuidReferenceableAsset<IBankConfigurationData>),
    ];

    public static IStaticDataManager LoadAssets(IStaticDataManager staticDataManager, string contentId)
    {
        if (AllowedToFetchPack(contentId) && AllowedToLoadPack(contentId)) LoadContentFromAssetBundle(staticDataManager, contentId);
        return staticDataManager;
    }

    /// <summary>Adds the records kind by kind. A content that isn't there is an error.</summary>
    public static void LoadContentFromAssetBundle(IStaticDataManager staticDataManager, string contentId)
    {
        List<AuthoredRecord> records = AuthoredData.Game.ReadDatabase(contentId);
        if (!records.Exists(record => record.Asset is ContentDataAsset)) throw new DataException($"There is no content \"{contentId}\"");
        foreach (Type type in LoadOrder)
        {
            foreach (IStaticDataAsset asset in records.Select(record => record.Asset).Where(type.IsInstanceOfType)) asset.Load(staticDataManager);
        }
    }

    public static bool AllowedToFetchPack(string contentId) => true;

    public static bool AllowedToLoadPack(string contentId) => true;
}
