/*
 * Answers which visuals, colours and inline sprites belong to the content on show.
 * SetBaseVisualData comes first; SetVisualData then lays an event's assets over a copy of that
 * base, and the slot getters read the result. An event's preview has to be added before
 * SetVisualData, which takes the inline sprites from it. Requests from texts are recorded by name
 * and hash code, so that sprites already handed out can be swapped when an event starts and put
 * back when the base is set again.
 */
using Core;
using UI;
using UI.Screens;

namespace Veltrane;

/// <summary>
/// The looks of the content being played: the main game's database, changed slot by slot while an event is played.
/// Also keeps the previews and colours of events to come.
/// </summary>
public class VisualDataManager
{
    private static readonly Color NoColor = new(1, 0, 1);

    /// <summary>The sprites that the event being played has changed.</summary>
    private readonly Dictionary<string, InlineSprites> _previewStaticDataCache = [];

    /// <summary>Lasts as long as the program: texts hold on to the sprites that they were given.</summary>
    private readonly Dictionary<string, int> _spriteKeyHashCodeMap = [];

    /// <summary>
    /// The keys here carry the suffix of GetPreviewDataId, while _colorThemes is keyed by the bare
    /// content id.
    /// </summary>
    private readonly Dictionary<string, EventPreviewVisualData> _previewData = [];
    private readonly Dictionary<string, ColorTheme> _colorThemes = [];
    /// <summary>
    /// Set only by SetBaseVisualData. It also decides whose preview steps in for a content that has
    /// none.
    /// </summary>
    private string _defaultVisualContentId = "";
    private string _currentVisualContentId = "";
    /// <summary>
    /// The same object as _currentVisuals until an event is shown; from then on the current one is
    /// a merged copy.
    /// </summary>
    private VisualDataDatabase _baseVisuals = new();
    private VisualDataDatabase _currentVisuals = new();

    /// <summary>
    /// From here on the sprite requests of texts come to this instance, before any database is set.
    /// </summary>
    public VisualDataManager() => TextSprites.Source = OnSpriteRequest;

    public static VisualDataManager Instance => ProcessState.Of<VisualDataManager>();

    /// <summary>
    /// The id "spring" gives "spring-preview".
    /// </summary>
    public static string GetPreviewDataId(string visualContentId) => visualContentId + "-preview";

    /// <summary>Sets the main game's looks, which are also the ones to show.</summary>
    public void SetBaseVisualData(string baseVisualContentId, VisualDataDatabase baseVisuals)
    {
        _defaultVisualContentId = _currentVisualContentId = baseVisualContentId;
        _baseVisuals = _currentVisuals = baseVisuals;
        // Has to follow the switch of _currentVisuals, because it looks up the sprites to put back
        // there. Run earlier, it would find the event's sprites again.
        RestoreInlineSprites();
    }

    /// <summary>Shows an event's looks: the main game's, with what the event sets in their place.</summary>
    public void SetVisualData(string contentId, VisualDataDatabase? visuals)
    {
        if (visuals == null)
        {
            // Logged rather than thrown, so the looks shown so far stay in use.
            Debug.LogException(new ArgumentException("[VisualDataManager] visuals are null"));
            return;
        }
        // Starts from the base and not from the current looks, so that one event's changes do not
        // carry over into the next. The copy is shallow: the lines below replace whole arrays and
        // never write into one, which would change the base as well.
        var merged = _baseVisuals.Copy();
        merged.headerVisualData = OverrideVisuals(merged.headerVisualData, visuals.headerVisualData);
        merged.characterVisualData = OverrideVisuals(merged.characterVisualData, visuals.characterVisualData);
        merged.collectorVisualData = OverrideVisuals(merged.collectorVisualData, visuals.collectorVisualData);
        merged.modifierCategoryVisualData = OverrideVisuals(merged.modifierCategoryVisualData, visuals.modifierCategoryVisualData);
        merged.generatorVisualData = OverrideVisuals(merged.generatorVisualData, visuals.generatorVisualData);
        merged.currencyVisualData = OverrideVisuals(merged.currencyVisualData, visuals.currencyVisualData);
        merged.coolerVisualData = OverrideVisuals(merged.coolerVisualData, visuals.coolerVisualData);
        merged.stageVisualData = OverrideVisuals(merged.stageVisualData, visuals.stageVisualData);
        merged.rarityVisualData = OverrideVisuals(merged.rarityVisualData, visuals.rarityVisualData);
        // Builds a new lookup for the merged database, so the base keeps its own. If the preview
        // brings no sets, the lookup holds just the main game's.
        merged.ExtendInlineSpriteSets(ShowInlineSpritesOf(FindPreviewData(contentId)));
        // Switched only once the merge is complete; until then the getters answer from the
        // previous looks.
        _currentVisuals = merged;
        _currentVisualContentId = contentId;
    }

    /// <summary>Forgets all that was loaded.</summary>
    public void Cleanup()
    {
        // The sprites changed by an event stay on record, because the next SetBaseVisualData needs
        // their names to put the main game's back.
        _baseVisuals = _currentVisuals = new VisualDataDatabase();
        _previewData.Clear();
        _colorThemes.Clear();
    }

    /// <summary>
    /// Needs a header asset in slot 0. Without one this throws, where the slot getters below log
    /// and return null.
    /// </summary>
    public HeaderVisualData GetHeaderVisualData() => _currentVisuals.headerVisualData![0]!.VisualData;

    /// <summary>
    /// A slot that is empty or out of range is logged by Missing, which returns null, so callers
    /// must expect null.
    /// </summary>
    public GeneratorVisualData? GetGeneratorVisualData(int slotIndex) =>
        Find(_currentVisuals.generatorVisualData, slotIndex) ?? Missing<GeneratorVisualData>("generator visual", slotIndex);

    public CollectorVisualData? GetCollectorVisualData(int slotIndex) =>
        Find(_currentVisuals.collectorVisualData, slotIndex) ?? Missing<CollectorVisualData>("collector visual", slotIndex);

    public CharacterVisualData? GetCharacterVisualData(int slotIndex) =>
        Find(_currentVisuals.characterVisualData, slotIndex) ?? Missing<CharacterVisualData>("character visual", slotIndex);

    public RarityVisualData? GetRarityVisualData(int slotIndex) =>
        Find(_currentVisuals.rarityVisualData, slotIndex) ?? Missing<RarityVisualData>("rarity visual", slotIndex);

    public CurrencyVisualData? GetCurrencyVisualData(int slotIndex) =>
        Find(_currentVisuals.currencyVisualData, slotIndex) ?? Missing<CurrencyVisualData>("currency visual", slotIndex);

    /// <summary>A crate that has no looks of its own gets those of the last one.</summary>
    public CoolerVisualData? GetCoolerVisualData(int slotIndex) =>
        Find(_currentVisuals.coolerVisualData, slotIndex)
            ?? Invalid<CoolerVisualData>("cooler visual", slotIndex)
            ?? _currentVisuals.coolerVisualData?.LastOrDefault()?.VisualData;

    /// <summary>
    /// Fails like the getters above, but logs an InvalidVisualDataException and has no substitute
    /// as crates do.
    /// </summary>
    public StageVisualData? GetStageVisualData(int slotIndex) =>
        Find(_currentVisuals.stageVisualData, slotIndex) ?? Invalid<StageVisualData>("stage visual", slotIndex);

    public ModifierCategoryVisualData? GetModifierVisualData(int slotIndex) =>
        Find(_currentVisuals.modifierCategoryVisualData, slotIndex) ?? Invalid<ModifierCategoryVisualData>("modifier", slotIndex);

    /// <summary>
    /// Stores the preview and its colours together, replacing earlier ones of the same content.
    /// RemovePreviewData takes both away again.
    /// </summary>
    public void AddPreviewData(string visualContentId, EventPreviewVisualDataAsset previewVisualDataAsset)
    {
        var preview = previewVisualDataAsset.VisualData;
        _previewData[GetPreviewDataId(visualContentId)] = preview;
        AddColorTheme(visualContentId, preview.ColorTheme);
    }

    public void RemovePreviewData(string visualContentId)
    {
        _previewData.Remove(GetPreviewDataId(visualContentId));
        RemoveColorTheme(visualContentId);
    }

    /// <summary>
    /// Looks only for the content's own preview, so it can be false where GetPreviewData still
    /// returns the main game's.
    /// </summary>
    public bool HasPreviewData(string visualContentId) => _previewData.ContainsKey(GetPreviewDataId(visualContentId));

    /// <summary>The content's preview, or else the main game's; an error when there is neither.</summary>
    public EventPreviewVisualData GetPreviewData(string visualDataId) =>
        FindPreviewData(visualDataId) ?? throw new NullReferenceException("Could not find default preview data " + _defaultVisualContentId);

    /// <summary>
    /// Reaches GetColor but not GetColorTheme, which reads the theme from the preview.
    /// </summary>
    public void AddColorTheme(string contentId, ColorTheme newColorTheme) => _colorThemes[contentId] = newColorTheme;

    public void RemoveColorTheme(string visualContentId) => _colorThemes.Remove(visualContentId);

    /// <summary>Magenta for a content without colours.</summary>
    public Color GetColor(string visualContentId, string colorId) =>
        _colorThemes.TryGetValue(visualContentId, out var theme) ? theme[colorId] : NoColor;

    /// <summary>
    /// Follows the event on show, while GetDefaultColor stays with the main game.
    /// </summary>
    public Color GetColor(string colorId) => GetColor(_currentVisualContentId, colorId);

    public Color GetDefaultColor(string colorId) => GetColor(_defaultVisualContentId, colorId);

    /// <summary>The colours of the content's preview, or else the ones that the game brings along.</summary>
    public ColorTheme GetColorTheme(string visualContentId) =>
        _previewData.GetValueOrDefault(GetPreviewDataId(visualContentId))?.ColorTheme
            ?? BakedData.Instance?.DefaultColorTheme
            ?? new ColorTheme();

    public ColorTheme GetColorTheme() => GetColorTheme(_currentVisualContentId);

    /// <summary>
    /// SetVisualData does not merge ranks, badges or generator rows, so during an event these still
    /// come from the main game.
    /// </summary>
    public Sprite? GetEventLeaderboardRewardRank(string rankRewardName) => Named(_currentVisuals.eventLeaderboardRewardRanks, rankRewardName);

    public Sprite? GetEventLeaderboardRewardBadge(string rankBadgeName) => Named(_currentVisuals.eventLeaderboardRewardBadges, rankBadgeName);

    public Template? GetGeneratorRowLeft() => _currentVisuals.generatorRowLeft;

    public Template? GetGeneratorRowRight() => _currentVisuals.generatorRowRight;

    /// <summary>The pictures of that name in the current looks, or else the piece of art of that name.</summary>
    public InlineSprites? GetInlineSpriteAsset(string spriteName)
    {
        // A set in the current looks wins over a single piece of art with the same name. The
        // latter is wrapped as a set of one sprite, and null means that neither exists.
        if (_currentVisuals.HasInlineSprite(spriteName)) return _currentVisuals.GetInlineSprite(spriteName).Load();
        return Assets.Has(typeof(Sprite), spriteName) ? new InlineSprites { Name = spriteName, Sprites = [Assets.Load<Sprite>(spriteName)] } : null;
    }

    /// <summary>Gives a text the pictures that it names.</summary>
    public InlineSprites? OnSpriteRequest(int hashCode, string key)
    {
        // Recorded even if nothing is found, since the hash code is the only way to reach this
        // text's sprites when an event changes them later.
        _spriteKeyHashCodeMap[key] = hashCode;
        // The event's loaded sprites come first; the current database is asked only for names that
        // the event has not changed.
        return _previewStaticDataCache.GetValueOrDefault(key) ?? GetInlineSpriteAsset(key);
    }

    /// <summary>
    /// Tries the content's own preview and then the main game's. Null means that neither was added.
    /// </summary>
    private EventPreviewVisualData? FindPreviewData(string visualDataId) =>
        _previewData.GetValueOrDefault(GetPreviewDataId(visualDataId)) ?? _previewData.GetValueOrDefault(GetPreviewDataId(_defaultVisualContentId));

    /// <summary>Also changes the sprites that texts show already.</summary>
    private InlineSpriteSet[]? ShowInlineSpritesOf(EventPreviewVisualData? preview)
    {
        // A missing preview is logged twice, here and as an exception below, because its sets are
        // then null too.
        if (preview == null) Debug.LogError("[VisualDataManager] preview is null");
        if (preview?.inlineSpriteAssets is not { } sets)
        {
            Debug.LogException(new ArgumentException("[VisualDataManager] preview inline sprite assets are null"));
            return null;
        }
        foreach (var set in sets)
        {
            if (!_previewStaticDataCache.ContainsKey(set.name)) _previewStaticDataCache[set.name] = set.Load();
            // Only names that a text has asked for have a hash code. The held object is changed in
            // place, so the texts that hold it need not ask again.
            if (_spriteKeyHashCodeMap.TryGetValue(set.name, out var hash) && TextSprites.Held(hash) is { } held) held.Sprites = set.LoadSprites();
        }
        return sets;
    }

    private void RestoreInlineSprites()
    {
        foreach (string name in _previewStaticDataCache.Keys)
        {
            // All three must succeed: a text asked for the name, its sprites are still held, and
            // the main game has sprites of that name. Otherwise the held ones stay as they are.
            if (_spriteKeyHashCodeMap.TryGetValue(name, out var hash) && TextSprites.Held(hash) is { } held && GetInlineSpriteAsset(name) is { } own)
                held.Sprites = own.Sprites;
        }
        // Emptied after the loop, which walks its keys. From now on OnSpriteRequest answers from
        // the current database.
        _previewStaticDataCache.Clear();
    }

    /// <summary>Puts changed copies where the event sets something, and keeps the main game's assets as they are.</summary>
    private static TAsset?[]? OverrideVisuals<TAsset>(TAsset?[]? ours, TAsset?[]? theirs) where TAsset : class, IVisualDataAsset<IVisualData>
    {
        // With nothing to change, the base's own array is returned and stays shared.
        if (ours == null || theirs == null) return ours;
        // The result is as long as ours. With ours [A, B, C] and theirs [null, X], slot 0 keeps A,
        // slot 1 gets a copy of B changed by X, and slot 2 keeps C. A slot that is empty in ours
        // stays empty, and slots past its end are dropped.
        return [.. ours.Select((asset, slot) => asset != null && slot < theirs.Length && theirs[slot] is { } change ? Overridden(asset, change) : asset)];
    }

    private static TAsset Overridden<TAsset>(TAsset asset, TAsset change) where TAsset : class, IVisualDataAsset<IVisualData>
    {
        // Clone also copies the record inside, so Override changes the copy alone. Without it the
        // event's look would remain in the main game's asset.
        var copy = (TAsset)asset.Clone();
        copy.VisualData.Override(change.VisualData);
        return copy;
    }

    /// <summary>
    /// Gives null both for a slot outside the array and for an empty one inside it; callers cannot
    /// tell them apart.
    /// </summary>
    private static T? Find<T>(VisualDataAsset<T>?[]? assets, int slot) where T : VisualRecord, new() =>
        assets != null && slot >= 0 && slot < assets.Length ? assets[slot]?.VisualData : null;

    /// <summary>
    /// Logs and returns a typed null instead of throwing, so that it can end a ?? chain.
    /// </summary>
    private static T? Missing<T>(string kind, int slot) where T : class
    {
        Debug.LogException(new MissingVisualDataException(OutsideOf(kind, slot)));
        return null;
    }

    /// <summary>
    /// Like Missing with another exception type. Its null lets GetCoolerVisualData go on to the
    /// last crate.
    /// </summary>
    private static T? Invalid<T>(string kind, int slot) where T : class
    {
        Debug.LogException(new InvalidVisualDataException(OutsideOf(kind, slot)));
        return null;
    }

    /// <summary>
    /// Also used for a slot inside the array that holds no asset.
    /// </summary>
    private static string OutsideOf(string kind, int slot) => $"Trying to load a {kind} data outside the array size (SlotIndex: {slot})";

    /// <summary>
    /// Names are compared exactly, and the first match wins.
    /// </summary>
    private static Sprite? Named(Named<Sprite>[] images, string name) => Array.Find(images, image => image.Name == name);
}
