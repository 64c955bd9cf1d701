using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>One thing that a crate can hold: how much of it at most, and how likely.</summary>
public class ChanceRow : Component
{
    [Authored]
    private Picture icon = null!;

    [Authored]
    private Label nameDisplay = null!;

    [Authored]
    private Label amountDisplay = null!;

    [Authored]
    private Label percentDisplay = null!;

    [Authored]
    public Picture innerBorder = null!;

    public void ShowCurrency(ICurrencyVisualData looks)
    {
        icon.Sprite = looks.IconReward;
        nameDisplay.Text = looks.CurrencyName;
    }

    /// <param name="probability">From 0 to 1; it is never rounded up.</param>
    public void ShowChance(string most, double probability)
    {
        amountDisplay.Text = $"{Translator.Phrase("generic_upto_label")} {most}";
        // Chances are worked out in single precision, which makes 27.999998 of 28.
        percentDisplay.Text = $"{Math.Min(100, (int)Math.Round(probability * 100, 3))}%";
    }
}
