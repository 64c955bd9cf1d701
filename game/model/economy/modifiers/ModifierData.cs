/*
 * Holds one effect and, once loaded, the category object that it otherwise knows only by id. Load
 * must come before CompareTo and before the modifier is registered, because both read the
 * category. GetAmount then picks the amount for a level.
 */
using System.Text.Json.Serialization;

namespace Veltrane;

public class ModifierData : IModifierData, IComparable<IModifierData>
{
    private bool _affectAll;
    [GuidReference(typeof(IGeneratorData), typeof(ICollectorData), typeof(IStageData))]
    private string? _modifiableId;
    [GuidReference(typeof(IModifierCategoryData))]
    private string _modifierCategoryId = null!;
    /// <summary>
    /// Kept out of the JSON: the id stands for it there, and this stays null until Load.
    /// </summary>
    [JsonIgnore]
    private IModifierCategoryData _modifierCategoryData = null!;
    private double[] _amounts = null!;

    public ModifierData()
    {
    }

    public ModifierData(bool affectAll, string? modifiableId, string modifierCategoryId, double[] amounts)
    {
        _affectAll = affectAll;
        _modifiableId = modifiableId;
        _modifierCategoryId = modifierCategoryId;
        _amounts = amounts;
    }

    public bool affectAll => _affectAll;

    public string? modifiableId => _modifiableId;

    public string modifierCategoryId => _modifierCategoryId;

    public IModifierCategoryData modifierCategoryData => _modifierCategoryData;

    public double[] amounts => _amounts;

    public void Load(IModifierCategoryData categoryData) => _modifierCategoryData = categoryData;

    /// <summary>
    /// With amounts 1, 2, 4, index 1 gives 2 and index 7 gives 4. A null or empty list throws,
    /// which ModifierManager.ApplyModifiers catches and reports.
    /// </summary>
    public double GetAmount(int index) => _amounts is { Length: > 0 }
        ? _amounts[Math.Min(index, _amounts.Length - 1)]
        : throw new IndexOutOfRangeException($"The modifier of category {_modifierCategoryId} has no amounts");

    /// <summary>By the priority of the category.</summary>
    public int CompareTo(IModifierData? other) => other?.modifierCategoryData is { } category
        ? _modifierCategoryData.priority.CompareTo(category.priority)
        : 1;

    public override string ToString() => $"{_modifierCategoryId} of {(_affectAll ? "all" : _modifiableId)}";
}
