namespace Veltrane;

/// <summary>The numbers of a business in one stage.</summary>
public interface IGeneratorBalanceData : IStaticData, IModifierDataCollection
{
    GeneratorBalanceExtendedData generatorBalanceExtendedData { get; }
    double costToBuy { get; }
    string buyCurrencyId { get; }

    /// <summary>The cards that must be obtained and at their level before the business can be bought.</summary>
    UpgradeableCurrencyRequirement[] upgradeableCurrencyBuyRequirements { get; }
    double costToAutomate { get; }

    /// <summary>Whether the business offers automation at all. Only its row on the screen asks.</summary>
    bool canBeAutomated { get; }
    string automateCurrencyId { get; }
    UpgradeableCurrencyRequirement[] upgradeableCurrencyAutomationRequirements { get; }

    /// <summary>What one cycle pays for each unit.</summary>
    double basePayout { get; }
    string payoutCurrencyId { get; }
    double baseGeneratorUnitCost { get; }
    string generatorUnitCurrencyId { get; }

    /// <summary>How fast units become dearer. Above 1: at exactly 1 the player's cash would buy units without end.</summary>
    double rampingCoefficient { get; }

    /// <summary>The length of one cycle in seconds, so a lower one is faster.</summary>
    double baseSpeed { get; }
}

public class GeneratorBalanceExtendedData;
