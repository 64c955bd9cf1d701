namespace Veltrane;

/// <summary>A shelf of cards that is drawn anew when its time runs out.</summary>
public class TimedCurrencySetSavedData
{
    /// <summary>Start of the current draw in milliseconds since 1970; 0 when the next draw is due at once.</summary>
    public long StartTimedInMs;
    public TimedCurrencySavedData[]? Currencies;
}
