namespace Veltrane;

/// <summary>A shelf of cards that is filled anew each time its timer runs out.</summary>
public interface ITimedCurrencySet
{
    string Id { get; }

    /// <summary>Seconds until the cards change.</summary>
    float TimeRemaining { get; }

    ITimedCurrency[] TimedCurrencies { get; }

    void Load();

    void Unload();
}
