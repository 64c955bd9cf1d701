using Veltrane;

namespace Vuxo.RuntimeSprites;

public static class SpriteBuilder
{
    /// <summary>Puts together all layered sprites that a folder of the authored data describes.</summary>
    public static IReadOnlyList<RuntimeSpriteData> GenerateSprites(string contentId)
    {
        List<RuntimeSpriteData> found = [.. AuthoredData.Game.ReadDatabase(contentId).Select(record => record.Asset).OfType<RuntimeSpriteData>()];
        foreach (RuntimeSprite entry in found.SelectMany(data => data.Sprites))
            entry.FinalImage = Sprite.Layered(contentId, [.. entry.Layers.Select(layer => layer.sprite.Asset).OfType<Sprite>()]);
        return found;
    }
}
