using UI;

namespace Veltrane;

/// <summary>How an event looks from outside, before its own content is loaded.</summary>
public class EventPreviewVisualData : VisualRecord
{
    private string _id = "";
    private ColorTheme _colorTheme = new();
    public Named<Sprite> buttonImage;
    public Named<Sprite> loadingBackground;
    public Named<Sprite> loadingHeroImage;
    public Named<Sprite> softCurrencyRewardImage;

    /// <summary>What the event's texts show in place of the main game's sprites of the same names.</summary>
    public InlineSpriteSet[]? inlineSpriteAssets;

    public override string id => _id;

    public string contentId => _id;

    public ColorTheme ColorTheme => _colorTheme;

    public static EventPreviewVisualData Create(IEnumerable<KeyValuePair<string, string>> rows) => new();

    /// <summary>A preview has no other one below it to take over.</summary>
    public override void Override(IVisualData overrideVisuals)
    {
    }
}
