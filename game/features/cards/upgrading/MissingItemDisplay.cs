namespace UI;

/// <summary>One of the things that are missing for an upgrade.</summary>
public class MissingItemDisplay : Component
{
    [Authored]
    private Picture MissingItemIconDisplay = null!;

    [Authored]
    private Label MissingItemAmountDisplay = null!;

    /// <summary>Shows the item with its amount in these words, or goes away when it isn't missing.</summary>
    internal void Show(MissingItems.Item? item, Func<MissingItems.Item, string> wording)
    {
        Object.SetActive(item is not null);
        if (item is null) return;
        MissingItemIconDisplay.Sprite = item.Currency.GetVisuals()?.IconReward;
        MissingItemAmountDisplay.Text = wording(item);
    }
}
