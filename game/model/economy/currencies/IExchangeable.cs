namespace Veltrane;

public interface IExchangeable
{
    /// <summary>What one unit is worth against one unit of anything else.</summary>
    double GetExchangeValue();
}
