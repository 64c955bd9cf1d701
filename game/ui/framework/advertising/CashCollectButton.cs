using Core;

namespace UI.Buttons;

/// <summary>Shows on a button what the day's cash looks like.</summary>
public class CashCollectButton : Component
{
    [Authored]
    private Picture cashIconDisplay = null!;

    protected override void OnCreated()
    {
        if (PexilLoader.Instance.DependencyContainer?.Resolve<EntityStats>().GameCurrency is { } cash)
            cashIconDisplay.Sprite = cash.GetVisuals()?.IconReward;
    }
}
