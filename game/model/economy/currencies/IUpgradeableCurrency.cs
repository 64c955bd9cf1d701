namespace Veltrane;

/// <summary>A card: a currency that is spent, with others, on raising its own level, and a modifier while it is owned.</summary>
public interface IUpgradeableCurrency : IUpgradeable, ICurrency, IModifier
{
    int currentLevel { get; }

    /// <summary>From 0 to 1: the cards held against the cards that the next level takes.</summary>
    float levelProgress { get; }

    bool isNew { get; }

    /// <summary>The modifiers that grow with the step to that level; all of them for level 0.</summary>
    List<IModifierData> getChangedModifiersForLevel(int level);
}
