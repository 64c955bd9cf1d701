using System.Numerics;

namespace Lantern;

/// <summary>A sprite that stands in the world in its own size, with its pivot at the node's place.</summary>
public sealed class WorldSprite : WorldGraphic
{
    private Sprite? _sprite;
    private bool _flipX, _flipY;

    public Sprite? Sprite
    {
        get => _sprite;
        set => Set(ref _sprite, value);
    }

    public bool FlipX
    {
        get => _flipX;
        set => Set(ref _flipX, value);
    }

    public bool FlipY
    {
        get => _flipY;
        set => Set(ref _flipY, value);
    }

    protected internal override Rect Extent
    {
        get
        {
            if (_sprite == null)
                return default;
            Vector2 size = _sprite.Size / _sprite.PixelsPerUnit, pivot = _sprite.Pivot / _sprite.PixelsPerUnit;
            return new Rect(_flipX ? pivot.X - size.X : -pivot.X, _flipY ? pivot.Y - size.Y : -pivot.Y, size.X, size.Y);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (_sprite == null)
            return;
        if (_flipX || _flipY)
            painter.Mirror(_flipX, _flipY);
        Vector2 size = _sprite.Size / _sprite.PixelsPerUnit, pivot = _sprite.Pivot / _sprite.PixelsPerUnit;
        painter.Draw(_sprite, new Rect(-pivot.X, -pivot.Y, size.X, size.Y), PictureMode.Plain, Color * Tint, Material, Gradient);
    }
}
