using System.Numerics;

namespace Lantern;

/// <summary>A sprite that stands in the world in its own size, with its pivot at the node's place.</summary>
public sealed class WorldSprite : WorldGraphic
{
    private Sprite? _sprite;

    public Sprite? Sprite
    {
        get => _sprite;
        set => Set(ref _sprite, value);
    }

    protected internal override Rect Extent
    {
        get
        {
            if (_sprite == null)
                return default;
            Vector2 size = _sprite.Size / Sprite.PixelsPerUnit, pivot = _sprite.Pivot / Sprite.PixelsPerUnit;
            return new Rect(-pivot.X, -pivot.Y, size.X, size.Y);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (_sprite == null)
            return;
        painter.Draw(_sprite, Extent, PictureMode.Plain, Color * Tint, Material, Gradient);
    }
}
