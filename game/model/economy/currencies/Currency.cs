/*
 * Keeps the amount of one currency in its saved record and announces changes through the action
 * manager. Add stores the new amount at once, then either queues the events or, with holdSpray,
 * keeps them in two lists until FireHeldEvents queues them. Remove is a checked Add of the
 * negative amount, while Set stores a value directly. Availability takes another path: the setter
 * queues an action instead of writing the flag. Static data, tags and rarity are only read here.
 */
using System.Numerics;
using UI;

namespace Veltrane;

public class Currency : ICurrency
{
    private readonly ICurrencyData _currencyData;
    private readonly CurrencySavedData _currencySavedData;
    private readonly ITagData[]? _tagDatas;
    private readonly IRarityData _rarityData;
    /// <summary>
    /// Events taken from the manager but not queued yet. The amounts they describe are already
    /// stored: with 10 held, Add of 5 with holdSpray makes Get return 15 at once, while HeldAmount
    /// is 5 until FireHeldEvents empties the list.
    /// </summary>
    private readonly List<CurrencyChangedEvent> currencyChangedEvents = [];
    private readonly List<CurrencyObtainedEvent> currencyObtainedEvents = [];

    protected readonly IActionManager _actionManager;

    public Currency(CurrencyParameters parameters)
    {
        _currencyData = parameters.currencyData;
        _currencySavedData = parameters.currencySavedData;
        _tagDatas = parameters.tagDatas;
        _rarityData = parameters.rarityData;
        _actionManager = parameters.actionManager;

        // Written straight to the record, so building a currency queues no action. A false default
        // leaves the saved flag as it was, which keeps an availability that was gained earlier.
        if (_currencyData.defaultAvailable)
            _currencySavedData.available = true;
    }

    public ICurrencyData currencyData => _currencyData;

    public CurrencySavedData currencySavedData => _currencySavedData;

    public IUnlockableSavedData unlockableSavedData => _currencySavedData;

    public ITagData[]? tagDatas => _tagDatas;

    public IRarityData rarityData => _rarityData;

    public bool obtained => _currencySavedData.obtained;

    /// <summary>
    /// The setter only queues a ToggleAvailableAction carrying the new value. Nothing here writes
    /// the flag, so don't count on reading the new value straight after setting it.
    /// </summary>
    public bool available
    {
        get => _currencySavedData.available;
        set
        {
            // Setting the same value again must not queue an action.
            if (value == _currencySavedData.available)
                return;
            // The manager may have no action to give, and then a new one is made.
            ToggleAvailableAction action = _actionManager.GetAction<ToggleAvailableAction>() ?? new ToggleAvailableAction();
            action.Load(this, value);
            _actionManager.QueueAction(action, this);
        }
    }

    public ICurrencyVisualData? GetVisuals() => _currencyData.GetVisuals();

    public T? GetVisuals<T>() where T : class => _currencyData.GetVisuals<T>();

    /// <summary>
    /// Rarity and tags share one id space for this test. Without tags, null or empty, only the
    /// rarity can match.
    /// </summary>
    public bool ContainsTagOrRarity(string tagId) =>
        _rarityData.id == tagId || (_tagDatas is not null && Array.Exists(_tagDatas, tag => tag.id == tagId));

    public double Get() => _currencySavedData.amount;

    public virtual void Add(
        double amount, string source, Vector2 location, SprayVisuals sprayVisuals, ParticleCount particleCount,
        bool holdSpray = false)
    {
        // Both values must be read before SetAmount, which overwrites the amount and marks the
        // currency as obtained. Read afterwards, a first gain could not be told from a later one.
        bool wasObtained = obtained;
        double old = _currencySavedData.amount;
        _currencySavedData.SetAmount(old + amount);

        if (holdSpray)
        {
            // Returning here skips CheckObtainedEvent, so HoldEvents has to record a first gain
            // itself, and an override of CheckObtainedEvent isn't reached on this path.
            HoldEvents(wasObtained, old, amount, source, location, sprayVisuals, particleCount);
            return;
        }

        SendCurrencyChangedEvent(
            old, _currencySavedData.amount, amount, source, location, particleCount, sprayVisuals);
        CheckObtainedEvent(wasObtained, source);
    }

    public void Remove(double amount, string source)
    {
        // Taking everything is allowed: 10 minus 10 gives 0 and passes, while 10 minus 11 is
        // reported and leaves the amount alone. The call goes through the virtual Add, so
        // listeners see a negative difference and overrides run too.
        if (_currencySavedData.amount - amount >= 0)
            Add(-amount, source, Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);
        else
            _actionManager.SendException(this, new CurrencyException("Cannot go into negative currency amount"));
    }

    /// <summary>
    /// Replaces the amount instead of adding to it, and derives the difference for the event: going
    /// from 10 to 4 reports -6. No limit is checked, not even the one at zero that Remove keeps.
    /// </summary>
    public void Set(double amount, string source)
    {
        double old = _currencySavedData.amount;
        _currencySavedData.SetAmount(amount);
        SendCurrencyChangedEvent(
            old, amount, amount - old, source, Vector2.Zero, ParticleCount.RelativeToBalance, SprayVisuals.Disabled);
    }

    /// <summary>
    /// The currency's own value wins when it is above 0, otherwise the rarity's default is used:
    /// own 0 and default 2.5 give 2.5. If neither is above 0 the problem is reported, and the value
    /// returned is still the rarity's.
    /// </summary>
    public double GetExchangeValue()
    {
        double value = _currencyData.customExchangeValue;
        if (value <= 0)
            value = _rarityData.defaultExchangeValue;
        if (value <= 0)
        {
            _actionManager.SendException(
                this, new CurrencyException(this, $"Exchange value must greater than 0, currently {value}"));
        }

        return value;
    }

    /// <summary>
    /// Sets the flag and queues the event once; further calls do nothing while the flag stays set.
    /// Neither the amount nor the obtained flag is touched.
    /// </summary>
    public void Unlock()
    {
        if (_currencySavedData.unlocked)
            return;
        _currencySavedData.unlocked = true;
        CurrencyUnlockedEvent unlocked = _actionManager.GetEvent<CurrencyUnlockedEvent>();
        unlocked.currency = this;
        _actionManager.QueueEvent(unlocked, this);
    }

    /// <summary>What was added and isn't published yet.</summary>
    public double HeldAmount => currencyChangedEvents.Sum(change => change.difference);

    /// <summary>Publishes what was added with the spray held back: first the changes, then a first gain.</summary>
    public bool FireHeldEvents()
    {
        // False tells the caller that nothing was waiting.
        if (currencyChangedEvents.Count == 0 && currencyObtainedEvents.Count == 0)
            return false;
        QueueAll(currencyChangedEvents);
        QueueAll(currencyObtainedEvents);
        return true;
    }

    protected void SendCurrencyChangedEvent(
        double oldValue, double newValue, double difference, string source, Vector2 location,
        ParticleCount particleCount, SprayVisuals sprayVisuals) =>
        _actionManager.QueueEvent(
            Changed(oldValue, newValue, difference, source, location, particleCount, sprayVisuals), this);

    /// <summary>Announces the first gain, whatever its amount.</summary>
    protected virtual void CheckObtainedEvent(bool wasObtained, string source)
    {
        // Obtained is read after the amount was stored, so false before and true now picks out the
        // very call that made the first gain.
        if (!wasObtained && obtained)
            _actionManager.QueueEvent(Obtained(source), this);
    }

    /// <summary>
    /// Builds the same events as the direct path but stores them. The new amount is read back from
    /// the record, so SetAmount must have run before.
    /// </summary>
    private void HoldEvents(
        bool wasObtained, double old, double amount, string source, Vector2 location, SprayVisuals sprayVisuals,
        ParticleCount particleCount)
    {
        currencyChangedEvents.Add(
            Changed(old, _currencySavedData.amount, amount, source, location, particleCount, sprayVisuals));
        if (!wasObtained && obtained)
            currencyObtainedEvents.Add(Obtained(source));
    }

    /// <summary>
    /// Fills every field that it knows of, since the event comes from the manager's pool. It only
    /// builds: the caller decides whether to queue or hold it.
    /// </summary>
    private CurrencyChangedEvent Changed(
        double oldValue, double newValue, double difference, string source, Vector2 location,
        ParticleCount particleCount, SprayVisuals sprayVisuals)
    {
        CurrencyChangedEvent changed = _actionManager.GetEvent<CurrencyChangedEvent>();
        changed.currency = this;
        changed.oldValue = oldValue;
        changed.newValue = newValue;
        changed.difference = difference;
        changed.source = source;
        changed.location = location;
        changed.particleCount = particleCount;
        changed.sprayVisuals = sprayVisuals;
        return changed;
    }

    private CurrencyObtainedEvent Obtained(string source)
    {
        CurrencyObtainedEvent first = _actionManager.GetEvent<CurrencyObtainedEvent>();
        first.currency = this;
        first.source = source;
        return first;
    }

    private void QueueAll<T>(List<T> held) where T : IPooledEvent
    {
        // A listener may hold events back again while these are delivered.
        T[] events = [.. held];
        // Cleared before the loop, because clearing afterwards would also drop whatever was held
        // while the events were being queued.
        held.Clear();
        foreach (T heldEvent in events)
            _actionManager.QueueEvent(heldEvent, this);
    }
}
