/*
 * Grows its object from nothing to full size after the base class's delay.
 */
using System.Collections;
using System.Numerics;

namespace UI;

public class ScaleInUi : AppearEffect
{
    /// <summary>From here on it counts as grown.</summary>
    private const float NearlyGrown = 0.98f;

    [Authored(Optional = true)]
    private float scaleInDelay = 0.5f;

    [Authored(Optional = true)]
    private float scaleInSpeed = 0.25f;

    protected override float Delay => scaleInDelay;

    protected override void Begin() => Node.LocalScale = Vector3.Zero;

    protected override IEnumerator Appear()
    {
        float modifier = 0;
        for (var stretch = new GameStretch(scaleInSpeed); modifier < NearlyGrown;)
        {
            // Starts from the last size, not from 0, so the steps build up: at 0.6, an eased share
            // of 0.5 leads to 0.8.
            modifier = float.Lerp(modifier, 1, Ease.InOut.Apply(stretch.Share));
            Node.LocalScale = new Vector3(modifier);
            yield return null;
        }
        // The loop ends just short of full size, so the rest is set here.
        Node.LocalScale = Vector3.One;
    }
}
