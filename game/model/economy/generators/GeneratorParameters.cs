/*
 * Bundles the data, save, characters and services that a business works with into one object.
 * Nothing is checked: whatever isn't set stays null despite its non-nullable type, except the
 * characters, which default to an empty array.
 */
namespace Veltrane;

public class GeneratorParameters
{
    public IGeneratorData generatorData { get; set; } = null!;
    public GeneratorSavedData generatorSavedData { get; set; } = null!;
    public IGeneratorBalanceData generatorBalanceData { get; set; } = null!;
    public IGeneratorUnitTargetSequence generatorUnitTargetSequence { get; set; } = null!;
    public ICharacter[] characters { get; set; } = [];
    public ICurrencyManager currencyManager { get; set; } = null!;
    public IEconomy economy { get; set; } = null!;
    public IModifierManager modifierManager { get; set; } = null!;
    public IActionManager actionManager { get; set; } = null!;
    public ITimerService timerService { get; set; } = null!;
    public IDifficultyManager difficultyManager { get; set; } = null!;
}
