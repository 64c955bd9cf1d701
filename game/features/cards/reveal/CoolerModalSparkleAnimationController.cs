namespace Features.Cards;

/// <summary>Lets a revealed card twinkle, each at a pace of its own. Called by the card's clips.</summary>
public class CoolerModalSparkleAnimationController : Component
{
    [Authored]
    private Animator _animator = null!;

    public void ShowCardSparklesAnimation()
    {
        _animator.SetBool("ShowSparkles", true);
        _animator.SetFloat("SparklesSpeed", Chance.Range(0.6f, 1.4f));
        _animator.SetFloat("SparklesCycleOffset", Chance.Range(0.1f, 0.8f));
    }

    public void HideCardSparklesAnimation() => _animator.SetBool("ShowSparkles", false);
}
