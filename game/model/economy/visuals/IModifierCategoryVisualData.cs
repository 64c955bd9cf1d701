namespace Veltrane;

public interface IModifierCategoryVisualData
{
    /// <summary>Name of the category's sprite in rich text.</summary>
    string? InlineSprite { get; }

    Sprite? ModifierIconSmall { get; }

    Sprite? ModifierIconLarge { get; }

    Sprite? ModifierRewardIcon { get; }

    /// <summary>Shows the modified business in place of the category.</summary>
    void SetModifiedVisuals(ICurrencyVisualData currencyVisualData);
}
