/*
 * Shows the record's sprite in its native size.
 */
using System.Numerics;
using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>A picture in its own size.</summary>
public class PlotPointImageActor : PlotPointBaseActor
{
    [Authored]
    private Picture _image = null!;

    private Sprite? Sprite => ((PlotPointImageActorData)data).sprite;

    /// <summary>
    /// Fits when either record has no sprite, or when the new one is already in the picture.
    /// </summary>
    public override bool ShouldReuse(IPlotPointActorData actorData) =>
        actorData is PlotPointImageActorData other && (other.sprite is null || Sprite is null || other.sprite == _image.Sprite);

    /// <summary>
    /// A 200 by 50 sprite at scale (-2, 1) measures 400 by 50; mirroring never makes a size
    /// negative.
    /// </summary>
    public override Vector2 GetDimensions() => _image.Sprite is null ? new Vector2(100) : _image.Rect.Size * Vector2.Abs(Node.LocalScale.AsVector2());

    protected override void Show()
    {
        SetName(Sprite?.Name);
        _image.Sprite = Sprite;
        // Must follow the sprite, from which the size is taken.
        _image.SetNativeSize();
    }
}

public class PlotPointImageActorData : PlotPointActorData<PlotPointImageActor>
{
    private Veltrane.Named<Sprite> _sprite;

    public Sprite? sprite => _sprite;

    public void SetSprite(Sprite? sprite) => _sprite = sprite;
}
