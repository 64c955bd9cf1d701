namespace Veltrane;

public interface IBoostData
{
    BoostExtendedData boostExtendedData { get; }

    /// <summary>The running boost over its record in the current save, which is made when it is missing.</summary>
    IBoost CreateBoost(IModifierManager modifierManager, IActionManager actionManager);
}

public class BoostExtendedData;
