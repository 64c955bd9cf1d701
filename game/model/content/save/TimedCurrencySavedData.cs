namespace Veltrane;

/// <summary>One card on a shelf.</summary>
public class TimedCurrencySavedData
{
    /// <summary>Null or empty before the first draw.</summary>
    public string? CurrencyId;

    /// <summary>How many were bought since the draw.</summary>
    public int Purchased;
    public bool HasSeen;
}
