using System.Numerics;

namespace UI;

/// <summary>Scales a thing of the world once so that it covers the camera's view, or fits into it.</summary>
public class SpriteRendererAspectRatioFitter : Component
{
    [Authored(Optional = true)]
    private bool IgnoreParentScale = true;

    /// <summary>How much wider than drawn it is shown.</summary>
    [Authored(Optional = true)]
    private float AspectRatio = 1;

    [Authored(Optional = true)]
    private AspectMode AspectMode = AspectMode.EnvelopeParent;

    [Authored(Optional = true)]
    private Vector2 ConstantOffset;

    [Authored(Optional = true)]
    private Vector2 RatioOffset = Vector2.One;

    /// <summary>The sprite on the same object if it isn't set.</summary>
    [Authored(Optional = true)]
    private WorldSprite? SpriteRenderer;

    protected override void OnStarted()
    {
        SpriteRenderer ??= Get<WorldSprite>();
        if (SpriteRenderer?.Sprite is not { } sprite || AspectMode == AspectMode.None || Camera.Main is not { } camera) return;
        float viewHeight = 2 * Camera.HalfHeight;
        float shape = sprite.Size.X / sprite.Size.Y * AspectRatio;
        bool isByWidth = AspectMode switch
        {
            AspectMode.WidthControlsHeight => true,
            AspectMode.FitInParent => shape > camera.Aspect,
            AspectMode.EnvelopeParent => shape < camera.Aspect,
            _ => false,
        };
        Vector2 size = sprite.Size / Sprite.PixelsPerUnit;
        float factor = isByWidth ? viewHeight * camera.Aspect / (size.X * AspectRatio) : viewHeight / size.Y;
        var scale = new Vector3(new Vector2(AspectRatio * factor, factor) * RatioOffset + ConstantOffset, 1);
        if (IgnoreParentScale && Node.Parent is { } parent) scale /= parent.WorldScale;
        Node.LocalScale = scale with { Z = 1 };
    }
}
