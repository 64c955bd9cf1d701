using System.Text.Json.Serialization;
using UI.Screens;

namespace Veltrane;

/// <summary>How everything of one content looks. The same slot names the same entity in every database.</summary>
public class VisualDataDatabase : IDataAsset
{
    public HeaderVisualDataAsset?[]? headerVisualData;
    public ModifierCategoryVisualDataAsset?[]? modifierCategoryVisualData;
    public CharacterVisualDataAsset?[]? characterVisualData;
    public CollectorVisualDataAsset?[]? collectorVisualData;
    public CoolerVisualDataAsset?[]? coolerVisualData;
    public CurrencyVisualDataAsset?[]? currencyVisualData;
    public GeneratorVisualDataAsset?[]? generatorVisualData;
    public StageVisualDataAsset?[]? stageVisualData;
    public RarityVisualDataAsset?[]? rarityVisualData;
    public InlineSpriteSet[]? inlineSpriteSets;
    public Named<Sprite>[] eventLeaderboardRewardRanks = [];
    public Named<Sprite>[] eventLeaderboardRewardBadges = [];

    /// <summary>A business's row on the left side of the map.</summary>
    public Named<Template> generatorRowLeft;
    public Named<Template> generatorRowRight;

    [JsonIgnore]
    private Dictionary<string, InlineSpriteSet> _inlineSpriteLookup = [];

    /// <summary>Takes over all looks of another database but those of the header and the inline sprites.</summary>
    public void SetData(VisualDataDatabase source)
    {
        modifierCategoryVisualData = source.modifierCategoryVisualData;
        characterVisualData = source.characterVisualData;
        coolerVisualData = source.coolerVisualData;
        collectorVisualData = source.collectorVisualData;
        currencyVisualData = source.currencyVisualData;
        generatorVisualData = source.generatorVisualData;
        stageVisualData = source.stageVisualData;
        rarityVisualData = source.rarityVisualData;
        eventLeaderboardRewardRanks = source.eventLeaderboardRewardRanks;
        eventLeaderboardRewardBadges = source.eventLeaderboardRewardBadges;
        generatorRowLeft = source.generatorRowLeft;
        generatorRowRight = source.generatorRowRight;
    }

    /// <summary>Finds the own sets and then these, which win where a name stands twice.</summary>
    public void ExtendInlineSpriteSets(InlineSpriteSet[]? extra)
    {
        _inlineSpriteLookup = [];
        foreach (var set in (inlineSpriteSets ?? []).Concat(extra ?? [])) _inlineSpriteLookup[set.name] = set;
    }

    public bool HasInlineSprite(string name)
    {
        if (_inlineSpriteLookup.Count == 0) ExtendInlineSpriteSets(null);
        return _inlineSpriteLookup.ContainsKey(name);
    }

    public InlineSpriteSet GetInlineSprite(string name) =>
        HasInlineSprite(name) ? _inlineSpriteLookup[name] : throw new KeyNotFoundException($"Could not find inline sprite set {name}");

    /// <summary>Shares all assets; its arrays can be replaced.</summary>
    internal VisualDataDatabase Copy() => (VisualDataDatabase)MemberwiseClone();
}
