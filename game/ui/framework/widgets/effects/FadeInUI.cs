/*
 * Fades its object in by raising a fader's alpha from 0 to 1, once the base class has waited out
 * the delay.
 */
using System.Collections;

namespace UI;

public class FadeInUI : AppearEffect
{
    private const float FramesPerSecond = 60;

    [Authored(Optional = true)]
    private float fadeInDelay = 0.5f;

    /// <summary>The seconds that it takes at sixty frames a second: it goes by frames.</summary>
    [Authored(Optional = true)]
    private float fadeInSpeed = 0.25f;

    private Fader _fader = null!;

    protected override float Delay => fadeInDelay;

    protected override void OnCreated() => _fader = Get<Fader>() ?? Object.Add<Fader>();

    protected override void Begin() => _fader.Alpha = 0;

    protected override IEnumerator Appear()
    {
        while (_fader.Alpha < 1)
        {
            // A fixed step per frame: at 0.25 it is 1 / 60 / 0.25, about 0.067, so some 15 frames.
            _fader.Alpha += 1 / FramesPerSecond / fadeInSpeed;
            yield return null;
        }
    }
}
