using UI.Screens;

namespace Veltrane;

/// <summary>What an event changes about the main game's look.</summary>
public class EventVisualDataDatabase : VisualDataDatabase
{
    /// <summary>What an asset's name tells about its kind. The first that it contains counts.</summary>
    private static readonly string[] NameParts = ["_header", "_rarity_", "_cashMultiplier", "_character0", "_currency", "_generator", "_stage"];

    public StageVisualDataAsset? stage => stageVisualData?[0];

    /// <summary>Makes a database of assets by their names, which have to include two currencies and a cash multiplier.</summary>
    public static EventVisualDataDatabase Create(IEnumerable<KeyValuePair<string, IDataAsset>> assets)
    {
        var named = assets.ToLookup(entry => Array.Find(NameParts, part => entry.Key.Contains(part, StringComparison.Ordinal)), entry => entry.Value);
        ModifierCategoryVisualDataAsset? multiplier = Take<ModifierCategoryVisualDataAsset>("_cashMultiplier")[0];
        CurrencyVisualDataAsset?[] currencies = Take<CurrencyVisualDataAsset>("_currency");
        return new EventVisualDataDatabase
        {
            headerVisualData = Take<HeaderVisualDataAsset>("_header"),
            rarityVisualData = Take<RarityVisualDataAsset>("_rarity_"),
            modifierCategoryVisualData = [null, null, multiplier, multiplier],
            characterVisualData = Take<CharacterVisualDataAsset>("_character0"),
            currencyVisualData = [currencies[0], currencies[1], null],
            generatorVisualData = Take<GeneratorVisualDataAsset>("_generator"),
            stageVisualData = Take<StageVisualDataAsset>("_stage"),
        };

        TAsset?[] Take<TAsset>(string part) where TAsset : class => [.. named[part].Select(asset => asset as TAsset)];
    }
}
