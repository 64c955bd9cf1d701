using System.Text.Json.Serialization;
using Veltrane;

namespace Vuxo.RuntimeSprites;

/// <summary>Sprites that are put together from others.</summary>
public class RuntimeSpriteData : IDataAsset
{
    public List<RuntimeSprite> Sprites = [];
}

public class RuntimeSprite
{
    /// <summary>What <see cref="SpriteBuilder"/> made of the layers.</summary>
    [JsonIgnore]
    public Sprite? FinalImage;

    /// <summary>From the back to the front.</summary>
    public List<RuntimeSpriteLayer> Layers = [];
}

public class RuntimeSpriteLayer
{
    public Named<Sprite> sprite;
    public Color tintColor = Color.White;
}
