/*
 * Runs a routine from enabling to disabling that sets the picture's colour, and optionally the
 * object's scale, from the position in the current pulse. That position comes from the game's
 * clock and not from the moment of enabling, so images with the same _pulseSpeed pulse in step.
 */
using System.Collections;
using System.Numerics;

namespace UI;

/// <summary>Lets the picture on its object breathe, in colour and if wanted in size.</summary>
public class PulsingImage : Component
{
    /// <summary>Seconds between two changes.</summary>
    [Authored(Optional = true)]
    private float _updateRate = 0.05f;

    /// <summary>The seconds after which it begins again.</summary>
    [Authored(Optional = true)]
    private float _pulseSpeed = 1;

    [Authored]
    private Gradient _colorGradient = null!;

    [Authored(Optional = true)]
    private bool animateSize;

    [Authored(Optional = true)]
    private Curve sizeCurveX = Curve.Constant(1);

    [Authored(Optional = true)]
    private Curve sizeCurveY = Curve.Constant(1);

    [Authored(Optional = true)]
    private Curve sizeCurveZ = Curve.Constant(1);

    private Routine? _pulsing;

    protected override void OnEnabled() => _pulsing = StartRoutine(Pulse());

    /// <summary>
    /// Without this, enabling again would leave two routines running.
    /// </summary>
    protected override void OnDisabled() => StopRoutine(_pulsing);

    private IEnumerator Pulse()
    {
        // Made once, so a new _updateRate takes effect at the next enabling.
        var wait = new WaitSeconds(_updateRate);
        Picture image = Get<Picture>()!;
        while (true)
        {
            // The remainder is the position in the pulse: a clock of 7.25 with a _pulseSpeed of 2
            // gives 1.25. It goes to the gradient and curves unscaled.
            float time = (float)(GameTime.NowPrecise % _pulseSpeed);
            image.Color = _colorGradient.Evaluate(time);
            if (animateSize) Node.LocalScale = new Vector3(sizeCurveX.Evaluate(time), sizeCurveY.Evaluate(time), sizeCurveZ.Evaluate(time));
            yield return wait;
        }
    }
}
