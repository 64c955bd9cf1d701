/*
 * Joins the business's face to the levelled view of UnlockedCardView, with the options deciding
 * what is shown. Initialize must run before a tap, because MarkSeen needs what Show stores.
 */
using Veltrane;

namespace Features.Cards;

/// <summary>The one view of a business's card. What a tap does is up to the screen.</summary>
public class GeneratorCardUnlocked : UnlockedCardView
{
    private GeneratorCardOptions _generatorCardOptions = null!;

    protected override bool ShowsNotificationIcon => _generatorCardOptions.showNotificationIcon;

    protected override bool ShowsRequirements => _generatorCardOptions.showRequirements;

    public void Initialize(IUpgradeableCurrency currency, GeneratorCardOptions? options)
    {
        // Kept before Show, whose first refresh reads the options through the overrides above.
        _generatorCardOptions = options ?? throw new ArgumentException("Generator card options are required");
        Get<GeneratorCardBase>()!.Initialize(currency, new GeneratorCardBaseOptions());
        Show(currency);
    }

    public void OnCardClicked()
    {
        if (!_initialized) throw new InvalidOperationException("Card Unlocked Display not initialized!");
        MarkSeen();
        // Without a click action, the tap only marks the card as seen.
        _generatorCardOptions.clickAction?.Invoke();
    }
}
