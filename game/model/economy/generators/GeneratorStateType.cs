namespace Veltrane;

/// <summary>What a business or a collector is doing. The value is also the index of its state object.</summary>
public enum GeneratorStateType
{
    WaitToBuy = 0,
    Produce = 1,
    WaitToCollect = 2,
    AutoCollect = 3,
}
