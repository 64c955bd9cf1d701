namespace Veltrane;

/// <summary>Knows every modifier of the loaded content and folds those that apply into a value.</summary>
public interface IModifierManager
{
    void RegisterModifier(IModifier modifier);

    void UnregisterModifier(IModifier modifier);

    void RegisterModifiers(IModifier[] modifiers);

    void UnregisterModifiers(IModifier[] modifiers);

    /// <summary>The modifier whose data has that id, when it is a <typeparamref name="T"/>.</summary>
    T? GetModifier<T>(string id) where T : class;

    T[] GetAllModifiersOfType<T>() where T : class;

    /// <summary>The modifiers aimed at this one target, without those that affect all.</summary>
    IModifier[] GetModifiersAffectingModifiable(string modifiableId);

    IModifier[] GetModifiersAffectingModifiable<TCategory>(string modifiableId) where TCategory : IModifierCategoryData;

    /// <summary>Changes the value by every applicable modifier of exactly this category class, in order of priority.</summary>
    void ApplyModifiers<TCategory>(IModifiable modifiable, ref double modifiedValue, IModifier[]? excludedModifiers)
        where TCategory : IModifierCategoryData;

    void ApplyModifiers<TCategory>(
        IModifiable modifiable, ref double modifiedValue, int additionalLevels, IModifier[]? excludedModifiers)
        where TCategory : IModifierCategoryData;
}
