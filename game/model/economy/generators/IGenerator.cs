using System.Numerics;

namespace Veltrane;

/// <summary>
/// A business of the stage: bought once, grown by units, it pays its currency in timed cycles.
/// Commands and questions hold between <see cref="Begin"/> and <see cref="End"/>.
/// </summary>
public interface IGenerator : IModifier, IModifiable
{
    ICharacter[] characters { get; }
    IGeneratorUnitTargetSequence generatorUnitTargetSequence { get; }
    IGeneratorData generatorData { get; }
    IGeneratorVisualData? VisualData { get; }
    IGeneratorBalanceData generatorBalanceData { get; }
    GeneratorSavedData generatorSavedData { get; }

    /// <summary>Null before <see cref="Begin"/> and after <see cref="End"/>.</summary>
    IGeneratorState? generatorState { get; }
    GeneratorStateType generatorStateType { get; }

    /// <summary>The length of one cycle in seconds, with modifiers: a lower one is faster.</summary>
    double speed { get; }

    /// <summary>What one cycle pays, with modifiers.</summary>
    double payout { get; }
    double payoutCurrencyPerSecond { get; }
    double costToBuy { get; }
    double costToAutomate { get; }

    void Begin();
    bool CanBuy();

    /// <summary>Whether the cards that the purchase asks for are there; the price is another matter.</summary>
    bool MeetsBuyUnlockRequirements();
    void Buy();
    bool CanCollect();

    /// <summary>Credits <paramref name="count"/> cycles and starts the next before it returns. The place and spray are for the coins on the screen.</summary>
    void Collect(Vector2 location, SprayVisuals sprayVisuals, int count);
    bool CanAutomate();

    /// <summary>Whether it collects on its own now, whatever the save says.</summary>
    bool IsAutomated();
    bool CanAffordAutomationCards();
    bool CanAffordAutomationCash();
    void Automate();
    bool CanIncrementGeneratorUnit(int value);
    void IncrementGeneratorUnit(int value);
    bool HasMoreBreakpoints();
    void ChangeState(GeneratorStateType stateType);

    /// <summary>Computes payout and speed anew.</summary>
    void RefreshCache();
    void End();
}
