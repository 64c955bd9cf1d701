namespace Quarn.Framework;

/// <summary>Listens for the moment at which sequences are due. It fires once for each load of a stage.</summary>
public interface IPlotPointActivationCondition
{
    string staticDataId { get; }

    /// <summary>Whether its sequences, and all queued behind them, wait until nothing covers the town.</summary>
    bool WaitForClearMainScreenToActivate { get; }

    IPlotPointActivationConditionData? plotPointActivationConditionData { get; }

    void Subscribe();

    void Unsubscribe();

    void Cleanup();
}

public interface IPlotPointActivationConditionData : IPlotPointData
{
    IPlotPointActivationCondition CreateCondition();
}
