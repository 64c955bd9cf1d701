namespace Veltrane;

/// <summary>A shelf of cards that changes whenever its time has run out.</summary>
public interface ITimedCurrencySetData : IStaticData
{
    /// <summary>Shelves of different stages with the same one go on where the other stopped.</summary>
    string SaveId { get; }

    float DurationInSeconds { get; }

    int Size { get; }

    TimedCurrencyCost[] CurrencyCosts { get; }

    /// <summary>Whether any card can come up; otherwise only <see cref="CurrencyIds"/>.</summary>
    bool AllCurrencies { get; }

    /// <summary>Whether cards can come up that the player doesn't own yet.</summary>
    bool AllowUnobtained { get; }

    string[] ExcludedTags { get; }

    string[] CurrencyIds { get; }
}
