/*
 * Turns the names of the animator's triggers into ids once, so that GeneratorAnimations can set
 * them without passing a string each time. A name must match its trigger in the animator exactly,
 * which the compiler can't check.
 */
namespace UI;

/// <summary>What the motions of a business listen to.</summary>
public static class GeneratorAnimationTriggers
{
    public static readonly int idle = Animator.Id("Idle");
    public static readonly int pulse = Animator.Id("Pulse");
    public static readonly int upgradeStart = Animator.Id("UpgradeStart");
    public static readonly int upgradeIdle = Animator.Id("UpgradeIdle");
    public static readonly int breakpointRight = Animator.Id("BreakpointRight");
    public static readonly int breakpointLeft = Animator.Id("BreakpointLeft");
    public static readonly int breakpointLeftHold = Animator.Id("BreakpointLeftHold");
    public static readonly int breakpointRightHold = Animator.Id("BreakpointRightHold");
    public static readonly int build = Animator.Id("Build");
}
