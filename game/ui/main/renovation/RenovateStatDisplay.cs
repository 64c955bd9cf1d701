using Localization;

namespace UI;

/// <summary>One of a business's multipliers, and what the next level makes of it.</summary>
public class RenovateStatDisplay : Component
{
    [Authored]
    private Label CurrentAmountDisplay = null!;

    [Authored]
    private Picture Arrow = null!;

    [Authored]
    private Label TargetAmountDisplay = null!;

    /// <summary>For a card that has no such multiplier.</summary>
    public void Hide() => Object.SetActive(false);

    /// <param name="next">Null when it stays as it is.</param>
    public void Show(string? icon, double current, double? next)
    {
        Object.SetActive(true);
        CurrentAmountDisplay.Text = $"{SpriteTag.Of(icon)} x{Translator.AbbreviateNumberShortClean(current)}";
        Arrow.Object.SetActive(next is not null);
        TargetAmountDisplay.Object.SetActive(next is not null);
        if (next is { } target) TargetAmountDisplay.Text = "x" + Translator.AbbreviateNumberShortClean(target);
    }
}
