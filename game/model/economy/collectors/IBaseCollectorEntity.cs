namespace Veltrane;

/// <summary>
/// A second kind of producer: it buys itself when it can, works in timed cycles and waits to be collected.
/// </summary>
public interface IBaseCollectorEntity : IModifiable
{
    IBaseCollectorEntityData baseCollectorEntityData { get; }

    IBaseCollectorData baseCollectorData { get; }

    IBaseCollectorBalanceData baseCollectorBalanceData { get; }

    IBaseCollectorEntitySavedData baseCollectorEntitySavedData { get; }

    IGeneratorState? generatorState { get; }

    GeneratorStateType generatorStateType { get; }

    long durationInMs { get; }

    double durationInSeconds { get; }

    double payout { get; }

    double payoutCurrencyPerMillisecond { get; }

    double costToBuy { get; }

    void Initialize();

    void Cleanup();

    bool CanBuy();

    bool MeetsBuyUnlockRequirements();

    void Buy();

    bool IsBought();

    bool CanCollect();

    /// <summary>Pays the payout that many times and starts the next cycle; false when there is nothing to collect.</summary>
    bool Collect(long count);

    void ChangeState(GeneratorStateType stateType);
}
