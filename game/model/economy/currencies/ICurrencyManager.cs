using System.Numerics;
using UI;

namespace Veltrane;

/// <summary>
/// Every currency of the loaded content by id, and the way to change amounts. An unknown id is reported as an
/// exception event and changes nothing.
/// </summary>
public interface ICurrencyManager
{
    /// <summary>Replaces a currency of the same id.</summary>
    void RegisterCurrency(ICurrency currency);

    void RegisterCurrencies(ICurrency[] currencies);

    ICurrency? GetCurrency(string id, bool silentFailure = false);

    T? GetCurrency<T>(string id) where T : class;

    bool CurrencyExists(string id);

    ICurrency[] GetAllCurrencies();

    ICurrency[] GetAllCurrenciesOfTagOrRarity(string tagOrRarityId);

    ICurrency[] ReturnCurrenciesOfTagOrRarity(ICurrency[] currencies, string tagOrRarityId);

    ICurrency[] GetAllCurrenciesWithTags(string[] tagsOrRarityIds, bool requiresAll);

    ICurrency[] ReturnCurrenciesWithTags(ICurrency[] currenciesToCheck, string[] tagsOrRarityIds, bool requiresAll);

    /// <summary>What event rewards may pay, collector cards aside; on request also what the season pass may pay.</summary>
    ICurrency[] GetAllRewards(bool includeGamePassRewards);

    ICurrency[] GetAllCurrenciesWithAvailability(bool availability);

    T[] GetAllCurrencies<T>(Func<T, bool> predicate) where T : class;

    double GetCurrencyAmount(string id);

    bool HasCurrencyAmount(string currencyId, double amount);

    /// <summary>Adds what fits: time skips have a limit, and what is above it is offered for conversion.</summary>
    void AddCurrencyAmount(
        string id, double amount, string source, Vector2 location, SprayVisuals sprayVisuals,
        ParticleCount particleCount, bool holdSpray = false);

    /// <summary>False when the loaded content has no such currency.</summary>
    bool TryAddCurrencyAmount(
        string id, double amount, string source, Vector2 location, SprayVisuals sprayVisuals,
        ParticleCount particleCount);

    double ValidateAddCurrencyAmount(string id, double amount, string source);

    void RemoveCurrencyAmount(string id, double amount, string source);

    double ValidateRemoveCurrencyAmount(string id, double amount);

    void SetCurrencyAmount(string id, double amount, string source);
}
