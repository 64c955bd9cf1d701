using System.Collections;

namespace Vuxo.Utils;

/// <summary>Sets a trigger of an animator now and then, so that things which stand around don't stand still.</summary>
public class RandomAnimationTrigger : Component
{
    /// <summary>The one on the same object if it isn't set.</summary>
    [Authored(Optional = true)]
    private Animator? animator;

    [Authored(Optional = true)]
    private string triggerName = "Action";

    /// <summary>Once at the start, and never again.</summary>
    [Authored(Optional = true)]
    private bool playOnAwake;

    // The seconds between two triggers.
    [Authored(Optional = true)]
    private float minTime = 1;

    [Authored(Optional = true)]
    private float maxTime = 2;

    protected override void OnEnabled()
    {
        animator ??= Get<Animator>();
        if (!playOnAwake) StartRoutine(FireNowAndThen());
    }

    protected override void OnStarted()
    {
        if (playOnAwake) Fire();
    }

    protected override void OnDisabled() => StopAllRoutines();

    private IEnumerator FireNowAndThen()
    {
        while (true)
        {
            yield return new WaitSeconds(Chance.Range(minTime, maxTime));
            Fire();
        }
    }

    private void Fire()
    {
        if (animator.Exists() && animator.HasParameter(triggerName)) animator.SetTrigger(triggerName);
    }
}
