/*
 * Groups four increment arrays, of the type that IDifficultyManager.Get takes, each empty by
 * default.
 */
namespace Veltrane;

/// <summary>Increments for the difficulty curve, which so far scales nothing.</summary>
[Serializable]
public class GeneratorRequirementIncrementData
{
    private float[] _currencyLevelForPurchase = [];
    private float[] _currencyLevelForAutomation = [];
    private float[] _currencyAmountForPurchase = [];
    private float[] _currencyAmountForAutomation = [];

    /// <summary>
    /// Two property names differ from their fields: this one reads the currency level for purchase,
    /// cardLevelForAutomation the currency level for automation.
    /// </summary>
    public float[] upgradeableCurrencyForPurchase => _currencyLevelForPurchase;
    public float[] cardLevelForAutomation => _currencyLevelForAutomation;
    public float[] currencyForPurchase => _currencyAmountForPurchase;
    public float[] currencyForAutomation => _currencyAmountForAutomation;
}
