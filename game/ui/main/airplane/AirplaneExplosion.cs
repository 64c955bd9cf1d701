using Localization;

namespace UI;

/// <summary>Shows for a moment what the plane brought, where it was tapped.</summary>
public class AirplaneExplosion : Component
{
    [Authored]
    private Label amountDisplay = null!;

    [Authored]
    private Picture rewardIcon = null!;

    [Authored(Optional = true)]
    private float displayTime = 1;

    public void SetAmount(Sprite? icon, double amount)
    {
        rewardIcon.Sprite = icon;
        amountDisplay.Text = Translator.AbbreviateNumberShort(amount);
        Object.Destroy(displayTime);
    }
}
