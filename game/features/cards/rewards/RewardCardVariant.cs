using Core;
using UI.Modals;
using Veltrane;

namespace Features.Cards;

/// <summary>The part of a reward's card that depends on the kind of currency. It is filled once and follows nothing.</summary>
public abstract class RewardCardVariant : Component
{
    /// <param name="forceMainTheme">Takes the main game's colours also during an event.</param>
    protected void SetTheme(ICurrency currency, bool forceMainTheme)
    {
        RarityVisualData rarity = currency.RarityLooks();
        Get<Card>()!.SetTheme(forceMainTheme ? rarity.OriginalColors : rarity.Colors, isEvent: false);
    }

    /// <summary>Lets a tap open that dialog in front of the one that shows the card.</summary>
    protected void OpenOnTap<T>(Action<T> initialize) where T : Modal
    {
        Button button = Get<Button>()!;
        button.Enabled = true;
        button.Clicked.Add(() =>
        {
            var screens = PexilLoader.Instance.DependencyContainer!.Resolve<ScreenManager>();
            if (screens.ShowModal<T>(forceToTopOfQueue: true) is { } modal) initialize(modal);
        });
    }
}
