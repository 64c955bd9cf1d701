namespace Veltrane;

public interface ICollectorBalanceData : IBaseCollectorBalanceData
{
    /// <summary>The length of a cycle before the first collection, in milliseconds.</summary>
    long initialDuration { get; }
}
