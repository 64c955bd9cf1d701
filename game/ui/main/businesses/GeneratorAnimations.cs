namespace UI;

/// <summary>Moves what shows a business.</summary>
public class GeneratorAnimations : Component
{
    public void PlayIdle()
    {
    }

    public void PlayPermanentUpgradeIdleAnimation()
    {
    }

    public void PlayPermanentUpgradeAnimation(Sprite? modifierIcon, double modifierAmount, double previousModifierAmount, bool cleanRound)
    {
    }
}
