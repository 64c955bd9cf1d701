/*
 * Files each modifier in up to three places: the full list, a lookup by target id and category
 * type, and a lookup by category type for effects on all. Add and Remove work on the three
 * together. Category data must be loaded beforehand, since its runtime type is the key. Lookups by
 * type return the live lists, so callers should only read them.
 */
namespace Veltrane;

/// <summary>The registered modifiers, filed by whom and by which class of number they change.</summary>
internal sealed class ModifierCache
{
    /// <summary>
    /// Shared by all misses, so nothing may be added to it.
    /// </summary>
    private static readonly List<IModifier> None = [];

    private readonly Dictionary<(string ModifiableId, Type Category), List<IModifier>> _specificLookup = [];
    private readonly Dictionary<Type, List<IModifier>> _globalLookup = [];
    private readonly List<IModifier> _modifiers = [];

    /// <summary>In the order of registration.</summary>
    public IReadOnlyList<IModifier> Modifiers => _modifiers;

    /// <summary>
    /// Two effects under one key file the modifier once; ModifierManager.Search walks the effects
    /// itself.
    /// </summary>
    public void Add(IModifier modifier)
    {
        AddOnce(_modifiers, modifier);
        foreach (IModifierData data in modifier.modifierDataCollection.modifierDatas)
        {
            Type category = data.modifierCategoryData.GetType();
            if (data.affectAll)
                AddOnce(FiledUnder(_globalLookup, category), modifier);
            else if (string.IsNullOrEmpty(data.modifiableId))
                throw new DataException(
                    $"Modifier: {modifier} with ModifierData: {data} is not affectAll and contains null or empty modifiableId");
            else
                AddOnce(FiledUnder(_specificLookup, (data.modifiableId, category)), modifier);
        }
    }

    public void Remove(IModifier modifier)
    {
        _modifiers.Remove(modifier);
        foreach (List<IModifier> modifiers in _globalLookup.Values)
            modifiers.Remove(modifier);
        foreach ((var key, List<IModifier> modifiers) in _specificLookup)
        {
            // Dictionary allows removing keys during enumeration in current .NET; adding one would
            // throw.
            modifiers.Remove(modifier);
            if (modifiers.Count == 0)
                _specificLookup.Remove(key);
        }
    }

    public void Clear()
    {
        _specificLookup.Clear();
        _globalLookup.Clear();
        _modifiers.Clear();
    }

    /// <summary>
    /// Evaluated lazily over the whole lookup. A modifier that changes two categories of this
    /// target comes out twice.
    /// </summary>
    public IEnumerable<IModifier> AimedAt(string modifiableId) =>
        _specificLookup.Where(entry => entry.Key.ModifiableId == modifiableId).SelectMany(entry => entry.Value);

    public List<IModifier> AimedAt(string modifiableId, Type category) =>
        _specificLookup.GetValueOrDefault((modifiableId, category), None);

    public List<IModifier> AimedAtAll(Type category) => _globalLookup.GetValueOrDefault(category, None);

    private static List<IModifier> FiledUnder<TKey>(Dictionary<TKey, List<IModifier>> lookup, TKey key) where TKey : notnull
    {
        if (!lookup.TryGetValue(key, out List<IModifier>? modifiers))
            lookup[key] = modifiers = [];
        return modifiers;
    }

    private static void AddOnce(List<IModifier> modifiers, IModifier modifier)
    {
        if (!modifiers.Contains(modifier))
            modifiers.Add(modifier);
    }
}
