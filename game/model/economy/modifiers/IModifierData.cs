namespace Veltrane;

/// <summary>One effect of a modifier: on whom, on which number, and how much at each level.</summary>
public interface IModifierData
{
    bool affectAll { get; }

    string? modifiableId { get; }

    string modifierCategoryId { get; }

    /// <summary>Set when the content loads, before the modifier is registered.</summary>
    IModifierCategoryData modifierCategoryData { get; }

    double[] amounts { get; }

    void Load(IModifierCategoryData categoryData);

    /// <summary>The amount of that level; levels beyond the list have its last amount.</summary>
    double GetAmount(int index);
}
