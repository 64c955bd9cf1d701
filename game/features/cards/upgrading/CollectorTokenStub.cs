using Veltrane;

namespace UI;

/// <summary>The tokens that the player holds against those that a collector takes.</summary>
public class CollectorTokenStub : Component
{
    /// <summary>Stands for the price of a collector that has none.</summary>
    private const double UsualCost = 5;

    [Authored]
    private Picture[] _stubIcons = [];

    [Authored]
    private Slider _stubSlider = null!;

    [Authored]
    private Label _stubText = null!;

    /// <summary>A collector at work takes no more of them: then nothing shows.</summary>
    public void Show(ICollectorEntity collector, ICurrency token)
    {
        Object.SetActive(!collector.IsBought());
        double cost = collector.costToBuy > 0 ? collector.costToBuy : UsualCost;
        foreach (Picture icon in _stubIcons) icon.Sprite = token.GetVisuals()?.IconReward;
        _stubSlider.Value = (float)(token.Get() / cost);
        _stubText.Text = $"{token.Get()} / {cost}";
    }
}
