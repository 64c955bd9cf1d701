/*
 * Keeps the loaded currencies in a lookup by id and routes changes of amounts to them. Load
 * subscribes to ClearContentAction, which empties the lookup, and Cleanup ends that subscription.
 * The amount methods find their currency through GetCurrency, so an unknown id is reported there
 * and the change is skipped. Additions first pass ValidateAddCurrencyAmount, which cuts them to a
 * maximum where one is set and opens a modal for the excess. The list methods filter the lookup
 * and return new arrays in its order.
 */
using System.Numerics;
using Core;
using UI;
using UI.Modals;

namespace Veltrane;

public class CurrencyManager(IEventManager eventManager) : ICurrencyManager, IService
{
    private const string EVENT_REWARD_TAG = "shrd_event_reward_tag";
    private const string GAME_PASS_REWARD_TAG = "shrd_gamepass_reward_tag";

    // Replacing an entry keeps its place, which plain dictionaries don't promise.
    private readonly OrderedDictionary<string, ICurrency> _currencyLookup = [];

    /// <summary>
    /// The callback runs before Load returns, once the listener is in place.
    /// </summary>
    public void Load(Action<IService>? callback = null)
    {
        eventManager.SubscribeEventListener<ClearContentAction>(ContentCleared);
        callback?.Invoke(this);
    }

    /// <summary>
    /// Has to name the same method as Load, or the listener would stay subscribed.
    /// </summary>
    public void Cleanup() => eventManager.UnsubscribeEventListener<ClearContentAction>(ContentCleared);

    public virtual void ContentCleared(ClearContentAction clearContentAction) => _currencyLookup.Clear();

    public virtual void RegisterCurrency(ICurrency currency) => _currencyLookup[currency.currencyData.id] = currency;

    public void RegisterCurrencies(ICurrency[] currencies) => Array.ForEach(currencies, RegisterCurrency);

    /// <summary>
    /// Gives null for an unknown id. Pass silentFailure when a missing currency is expected,
    /// otherwise an exception event goes out.
    /// </summary>
    public ICurrency? GetCurrency(string id, bool silentFailure = false)
    {
        if (_currencyLookup.TryGetValue(id, out ICurrency? currency))
            return currency;
        if (!silentFailure)
            ReportMissing(id);
        return null;
    }

    /// <summary>
    /// Null has two causes with different reports: an unknown id is reported by GetCurrency, a
    /// currency of another type by the cast exception here.
    /// </summary>
    public T? GetCurrency<T>(string id) where T : class
    {
        ICurrency? currency = GetCurrency(id);
        if (currency is not null and not T)
        {
            eventManager.SendException(this, new InvalidCastException(
                $"Cannot cast from source type: {currency.GetType().Name} to return type: {typeof(T).Name}"));
        }

        return currency as T;
    }

    public bool CurrencyExists(string id) => _currencyLookup.ContainsKey(id);

    /// <summary>
    /// A copy, so the caller may register currencies while going through it.
    /// </summary>
    public ICurrency[] GetAllCurrencies() => [.. _currencyLookup.Values];

    /// <summary>
    /// Currencies of other types are left out without a report, unlike in GetCurrency&lt;T&gt;.
    /// </summary>
    public T[] GetAllCurrencies<T>() where T : class => [.. _currencyLookup.Values.OfType<T>()];

    public T[] GetAllCurrencies<T>(Func<T, bool> predicate) where T : class =>
        [.. _currencyLookup.Values.OfType<T>().Where(predicate)];

    public ICurrency[] GetAllCurrenciesWithAvailability(bool availability) =>
        GetAllCurrencies<ICurrency>(currency => currency.available == availability);

    public ICurrency[] GetAllCurrenciesOfTagOrRarity(string tagOrRarityId) =>
        GetAllCurrencies<ICurrency>(currency => currency.ContainsTagOrRarity(tagOrRarityId));

    public ICurrency[] ReturnCurrenciesOfTagOrRarity(ICurrency[] currencies, string tagOrRarityId) =>
        Array.FindAll(currencies, currency => currency.ContainsTagOrRarity(tagOrRarityId));

    public ICurrency[] GetAllCurrenciesWithTags(string[] tagsOrRarityIds, bool requiresAll) =>
        ReturnCurrenciesWithTags(GetAllCurrencies(), tagsOrRarityIds, requiresAll);

    /// <summary>
    /// An empty tag list matches every currency when all are required and none otherwise. The order
    /// of the input is kept.
    /// </summary>
    public ICurrency[] ReturnCurrenciesWithTags(
        ICurrency[] currenciesToCheck, string[] tagsOrRarityIds, bool requiresAll) =>
        Array.FindAll(currenciesToCheck, currency => requiresAll
            ? Array.TrueForAll(tagsOrRarityIds, currency.ContainsTagOrRarity)
            : Array.Exists(tagsOrRarityIds, currency.ContainsTagOrRarity));

    public ICurrency[] GetAllRewards() => GetAllRewards(includeGamePassRewards: false);

    /// <summary>
    /// The event tag decides first. A collector card with that tag stays out even if it also has
    /// the game pass tag and those rewards are asked for, because the second branch is reached only
    /// without the event tag.
    /// </summary>
    public ICurrency[] GetAllRewards(bool includeGamePassRewards) =>
        GetAllCurrencies<ICurrency>(currency => currency.ContainsTagOrRarity(EVENT_REWARD_TAG)
            ? currency.currencyData.CurrencyType != CurrencyType.CardCollector
            : includeGamePassRewards && currency.ContainsTagOrRarity(GAME_PASS_REWARD_TAG));

    /// <summary>
    /// An unknown id counts as 0, after being reported.
    /// </summary>
    public double GetCurrencyAmount(string id) => GetCurrency(id)?.Get() ?? 0;

    /// <summary>
    /// An unknown currency is never enough, not even for an amount of 0.
    /// </summary>
    public bool HasCurrencyAmount(string currencyId, double amount) =>
        GetCurrency(currencyId) is { } currency && currency.Get() >= amount;

    public void AddCurrencyAmount(
        string id, double amount, string source, Vector2 location, SprayVisuals sprayVisuals,
        ParticleCount particleCount, bool holdSpray = false)
    {
        if (GetCurrency(id) is { } currency)
        {
            // Validation must come before Add because it reads the current balance. At the maximum
            // it returns 0, and Add still runs with that, so a change event with difference 0 goes
            // out.
            double added = ValidateAddCurrencyAmount(id, amount, source);
            currency.Add(added, source, location, sprayVisuals, particleCount, holdSpray);
        }
    }

    public bool TryAddCurrencyAmount(
        string id, double amount, string source, Vector2 location, SprayVisuals sprayVisuals,
        ParticleCount particleCount)
    {
        // The miss is still reported by GetCurrency; the result only tells the caller about it as
        // well. True means that Add ran, perhaps with less than was asked for.
        if (GetCurrency(id) is not { } currency)
            return false;
        double added = ValidateAddCurrencyAmount(id, amount, source: "");
        currency.Add(added, source, location, sprayVisuals, particleCount);
        return true;
    }

    /// <summary>
    /// Returns the part of the amount that fits, and is more than a query: any excess opens the
    /// conversion modal. With 90 held, a maximum of 100 and 25 to add, 15 is offered and 10
    /// returned. Call it once per addition, or the offer is repeated.
    /// </summary>
    public double ValidateAddCurrencyAmount(string id, double amount, string source)
    {
        // Without a currency or a maximum there is nothing to cut.
        if (GetCurrency(id) is not { } currency || PexilRemoteConfig.TermsOfTimeSkip(id).Maximum is not { } maximum)
            return amount;
        double excess = currency.Get() + amount - maximum;
        if (excess <= 0)
            return amount;
        // Above a lowered maximum, what the player already holds is offered too.
        OfferConversion(currency, excess, source);
        // The room left would be negative above the maximum. With 120 held, a maximum of 100 and 5
        // to add, 25 is offered and 0 returned instead of -20.
        return Math.Max(0, maximum - currency.Get());
    }

    /// <summary>
    /// The currency itself refuses to go below zero. For an unknown id the arguments aren't even
    /// evaluated.
    /// </summary>
    public void RemoveCurrencyAmount(string id, double amount, string source) =>
        GetCurrency(id)?.Remove(ValidateRemoveCurrencyAmount(id, amount), source);

    /// <summary>
    /// Passes the amount through unchanged: removals have no limit at this level.
    /// </summary>
    public double ValidateRemoveCurrencyAmount(string id, double amount) => amount;

    /// <summary>
    /// Stores the amount as given, without the maximum that additions are held to.
    /// </summary>
    public void SetCurrencyAmount(string id, double amount, string source) =>
        GetCurrency(id)?.Set(amount, source);

    /// <summary>
    /// Needs the loader's container to exist and to know a ScreenManager. ShowModal may return
    /// null, and then nothing is configured.
    /// </summary>
    private static void OfferConversion(ICurrency currency, double excess, string source) =>
        PexilLoader.Instance.DependencyContainer!.Resolve<ScreenManager>()
            .ShowModal<CurrencyConversionModal>(forceToTopOfQueue: false)
            ?.ConfigureModal(currency, excess, source);

    protected void ReportMissing(string id) =>
        eventManager.SendException(this, new CurrencyNotFoundException($"Currency id: {id} not found"));
}
