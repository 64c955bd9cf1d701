namespace Veltrane;

/// <summary>Says which number a modifier changes (by its class) and how.</summary>
public interface IModifierCategoryData
{
    /// <summary>Lower ones apply first.</summary>
    int priority { get; }

    string operation { get; }

    void Apply(double modifierAmount, ref double modifiedValue);
}
