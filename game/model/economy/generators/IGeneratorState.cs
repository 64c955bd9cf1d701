namespace Veltrane;

/// <summary>One state of a business or a collector: which commands it allows, and its timer if it has one.</summary>
public interface IGeneratorState
{
    bool canBuy { get; }
    bool canIncrementGeneratorUnit { get; }
    bool canCollect { get; }
    bool canAutomate { get; }

    /// <summary>The share of the current cycle that is done. Negative after the device's clock went back.</summary>
    float progress { get; }

    /// <summary>Called after the old state's <see cref="Exit"/>; null when there was none.</summary>
    void Enter(IGeneratorState? previousState);

    /// <summary>Called before the next state is entered; null when there is none.</summary>
    void Exit(IGeneratorState? nextState);

    /// <summary>Times the running cycle anew after its length changed, as if <paramref name="timeOffset"/> more seconds had passed.</summary>
    void RefreshTimer(double timeOffset);
}
