/*
 * Darkens the scene when the closing clip starts: it turns off the glow mask, fades the dimmers to
 * a translucent black and hides the listed pictures. The main dimmer uses the fixed strength and
 * duration, the extra ones the authored values.
 */
namespace Features.Cards;

/// <summary>Lets a crate that closes step back into the dark.</summary>
public class CrateClosingAnimationHandler : Component
{
    private const float DimmerAlpha = 0.5f, DimmerSeconds = 0.5f;

    [Authored(Optional = true)]
    private Picture? Dimmer;

    [Authored(Optional = true)]
    private Mask? GlowMask;

    /// <summary>This and the value are for the extra dimmers only.</summary>
    [Authored(Optional = true)]
    private float DimmingDuration = 0.5f;

    [Authored(Optional = true)]
    private float DimmingValue = 0.5f;

    [Authored(Optional = true)]
    private List<Picture> ExtraDimmerSprites = [];

    [Authored(Optional = true)]
    private List<Picture> HideOnAnimationStart = [];

    /// <summary>Called by the closing clip.</summary>
    public void OnAnimationStart()
    {
        GlowMask?.Enabled = false;
        if (Dimmer is not null) Dim(Dimmer, DimmerAlpha, DimmerSeconds);
        // List entries that no longer exist are skipped, here and in the next loop.
        foreach (Picture extra in ExtraDimmerSprites.Where(sprite => sprite.Exists())) Dim(extra, DimmingValue, DimmingDuration);
        foreach (Picture hidden in HideOnAnimationStart.Where(sprite => sprite.Exists())) hidden.Enabled = false;
    }

    private void Dim(Picture dimmer, float alpha, float seconds)
    {
        dimmer.Object.SetActive(true);
        // The picture is made transparent right after it is switched on, so its old colour can't
        // flash up. The tween replaces the whole colour, not just the alpha.
        dimmer.Color = Color.Clear;
        Tween.To(this, Color.Clear, Color.Black.WithAlpha(alpha), seconds, Ease.Out, color => dimmer.Color = color);
    }
}
