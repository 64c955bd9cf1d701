namespace Vuxo.Utils;

/// <summary>A thing of the world, with a <see cref="TapArea"/>, that does something funny when it is pressed.</summary>
public class ClickableProp : Component, IPointerDown
{
    [Authored]
    private Animator animator = null!;

    /// <summary>One of them is set, by chance; the last one only when it is alone.</summary>
    [Authored(Optional = true)]
    private string[] animationTriggers = [];

    public void OnPointerDown(PointerInfo pointer)
    {
        if (animationTriggers.Length > 0) animator.SetTrigger(animationTriggers[Chance.Range(0, Math.Max(1, animationTriggers.Length - 1))]);
    }
}
