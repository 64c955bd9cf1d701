namespace Veltrane;

/// <summary>A model object that changes the numbers of others: a boost, a card, a business with its unit targets.</summary>
public interface IModifier
{
    bool canBeApplied { get; }

    /// <summary>Which of its amounts applies now.</summary>
    int modifierDataIndex { get; }

    IModifierDataCollection modifierDataCollection { get; }
}
