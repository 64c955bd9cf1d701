using Veltrane;

namespace Services.AssetBundles;

/// <summary>Looks that change with the level. No character has them: theirs are <see cref="CharacterVisualData"/>.</summary>
public class CharacterVisuals : IDataAsset
{
    public string characterName = "";

    /// <summary>The character's card.</summary>
    public string upgradeableId = "";
    public List<CharacterLevel> characterLevels = [];
    public Named<Template> lockedCharacter;
    public Named<Sprite> smallIcon;
    public Named<Sprite> largeIcon;
    public Named<Sprite> businessIcon;

    /// <summary>Levels above the last one look like it.</summary>
    public Template? LevelObject(int level) => characterLevels[Math.Min(level, characterLevels.Count - 1)].template;

    public Template? LockedCharacter() => lockedCharacter;

    public class CharacterLevel
    {
        public Named<Template> template;
    }
}
