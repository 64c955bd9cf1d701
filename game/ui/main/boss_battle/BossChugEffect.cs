/// <summary>A paper lantern that a tap sends up. Its clip lets the flame burn down, and then it is gone.</summary>
public class BossChugEffect : Component
{
    /// <summary>The flame, a filled picture.</summary>
    [Authored]
    private Picture beerEffectRenderer = null!;

    [Authored(Optional = true)]
    private float fillAmount = 1;

    /// <summary>The most by which the fill changes in a frame.</summary>
    [Authored(Optional = true)]
    private float moveSpeed = 0.25f;

    /// <summary>With nothing left, the effect ends a second later.</summary>
    public void UpdateAmount(float amount)
    {
        beerEffectRenderer.FillAmount = fillAmount = amount;
        if (amount <= 0) Object.Destroy(afterSeconds: 1);
    }

    protected override void OnStarted() => beerEffectRenderer.FillAmount = 1;

    protected override void OnFrame()
    {
        float missing = fillAmount - beerEffectRenderer.FillAmount;
        if (Math.Abs(missing) > 0.01f) beerEffectRenderer.FillAmount += Math.Clamp(missing, -moveSpeed, moveSpeed);
    }
}
