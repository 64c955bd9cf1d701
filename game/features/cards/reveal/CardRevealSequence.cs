/*
 * Fades in what darkens and lights the scene in two steps, each started by its own public call:
 * first one scrim, then the rays, a second scrim and the heading together. Both steps end in Fade,
 * which switches the target on and tweens its alpha. The scrims share one set of strength,
 * duration and curve, the rays and heading another.
 */
using Core.Utils;

namespace Features.Cards;

/// <summary>The light while a crate is opened: dusk for the single cards, then rays and the heading for all of them.</summary>
public class CardRevealSequence : Component
{
    /// <summary>A crate of this name has a long opening, which is to be seen in daylight.</summary>
    private const string SlowCrate = "Main_Crate_Nitro";

    [Authored]
    private Picture _scrimImage1 = null!;

    [Authored]
    private Picture _scrimImage2 = null!;

    [Authored]
    private Fader _spinningRaysCanvasGroup = null!;

    [Authored]
    private Fader _textCanvasGroup = null!;

    [Authored(Optional = true)]
    private float fadeInAlpha = 0.5f;

    [Authored(Optional = true)]
    private float fadeInDuration = 0.5f;

    [Authored(Optional = true)]
    private Curve fadeInEase = Curve.Linear();

    [Authored(Optional = true)]
    private float scrimRevealDelay = 2;

    [Authored(Optional = true)]
    private float cardRevealAlpha = 0.5f;

    [Authored(Optional = true)]
    private float cardRevealDuration = 0.5f;

    [Authored(Optional = true)]
    private Curve cardRevealEase = Curve.EaseInOut();

    private readonly DelayedStep _dimming = new();

    public void StartDimmerRevealSequence(string coolerName)
    {
        // The name only has to contain the constant, in the same case. Such a crate waits 2
        // seconds by default, and OnFrame ticks the waiting step.
        if (coolerName.Contains(SlowCrate)) _dimming.After(scrimRevealDelay, () => FadeIn(_scrimImage1));
        else FadeIn(_scrimImage1);
    }

    public void StartCardRevealSequence()
    {
        FadeIn(_spinningRaysCanvasGroup);
        FadeIn(_scrimImage2);
        FadeIn(_textCanvasGroup);
    }

    protected override void OnFrame() => _dimming.Tick();

    private void FadeIn(Picture scrim) => Fade(scrim, fadeInAlpha, fadeInDuration, fadeInEase, alpha => scrim.Color = scrim.Color.WithAlpha(alpha));

    private void FadeIn(Fader group) => Fade(group, cardRevealAlpha, cardRevealDuration, cardRevealEase, alpha => group.Alpha = alpha);

    private void Fade(Component target, float alpha, float seconds, Curve ease, Action<float> apply)
    {
        target.Object.SetActive(true);
        // Starting from 0 keeps the target from showing at its old alpha before the tween takes
        // over.
        apply(0);
        // The tween runs evenly and the curve shapes it: with alpha 0.5 and a linear curve, half
        // the time gives 0.25.
        Tween.To(this, 0, 1, seconds, Ease.Linear, share => apply(alpha * ease.Evaluate(share)));
    }
}
