/*
 * Keeps the registered modifiers in a ModifierCache and, on request, folds those that apply into a
 * value passed by ref. Registering or unregistering updates the cache first and then queues an
 * event. ApplyModifiers has Search gather the matching effects sorted by priority, then lets each
 * category change the value in turn. Load must run before content is cleared, since its
 * subscription is what empties the cache. A spare result list is reused between calls without
 * locking, so calls must come from one thread.
 */
namespace Veltrane;

public class ModifierManager(IEventManager eventManager) : IModifierManager, IService
{
    private readonly ModifierCache _modifierCache = new();
    private List<(IModifier, IModifierData)>? _spareResults;

    public void Load(Action<IService>? callback = null)
    {
        eventManager.SubscribeEventListener<ClearContentAction>(ContentCleared);
        callback?.Invoke(this);
    }

    public void Cleanup() => eventManager.UnsubscribeEventListener<ClearContentAction>(ContentCleared);

    /// <summary>
    /// Empties the cache in one go, without an unregistered event per modifier.
    /// </summary>
    public void ContentCleared(ClearContentAction clearContentAction) => _modifierCache.Clear();

    public void RegisterModifier(IModifier modifier)
    {
        // A targeted effect without a target id is reported, not thrown, and the event below is
        // queued either way.
        try
        {
            _modifierCache.Add(modifier);
        }
        catch (DataException exception)
        {
            SendExceptionEvent(exception);
        }

        ModifierRegisteredEvent registered = eventManager.GetEvent<ModifierRegisteredEvent>();
        registered.modifier = modifier;
        eventManager.QueueEvent(registered, modifier);
    }

    public void UnregisterModifier(IModifier modifier)
    {
        _modifierCache.Remove(modifier);
        ModifierUnregisteredEvent unregistered = eventManager.GetEvent<ModifierUnregisteredEvent>();
        unregistered.modifier = modifier;
        eventManager.QueueEvent(unregistered, modifier);
    }

    public void RegisterModifiers(IModifier[] modifiers) => Array.ForEach(modifiers, RegisterModifier);

    public void UnregisterModifiers(IModifier[] modifiers) => Array.ForEach(modifiers, UnregisterModifier);

    /// <summary>
    /// The id is that of the data collection. The first match decides: if it isn't a T, the result
    /// is null.
    /// </summary>
    public T? GetModifier<T>(string id) where T : class =>
        _modifierCache.Modifiers.FirstOrDefault(one => (one.modifierDataCollection as IStaticData)?.id == id) as T;

    public T[] GetAllModifiersOfType<T>() where T : class => [.. _modifierCache.Modifiers.OfType<T>()];

    public IModifier[] GetModifiersAffectingModifiable(string modifiableId) =>
        [.. _modifierCache.AimedAt(modifiableId)];

    public IModifier[] GetModifiersAffectingModifiable<TCategory>(string modifiableId)
        where TCategory : IModifierCategoryData => [.. _modifierCache.AimedAt(modifiableId, typeof(TCategory))];

    public void ApplyModifiers<TCategory>(
        IModifiable modifiable, ref double modifiedValue, IModifier[]? excludedModifiers)
        where TCategory : IModifierCategoryData =>
        ApplyModifiers<TCategory>(modifiable, ref modifiedValue, 0, excludedModifiers);

    /// <summary>
    /// The extra levels shift the index of each modifier: at index 2 with 1 extra, the fourth
    /// amount counts, or the last of a shorter list.
    /// </summary>
    public void ApplyModifiers<TCategory>(
        IModifiable modifiable, ref double modifiedValue, int additionalLevels, IModifier[]? excludedModifiers)
        where TCategory : IModifierCategoryData
    {
        // Prices are asked for in most frames. A call from within this one finds no list to borrow, and makes its own.
        List<(IModifier, IModifierData)> found = _spareResults ?? [];
        _spareResults = null;
        foreach ((IModifier modifier, IModifierData data) in
            Search(modifiable.modifiableData.modifiableId, typeof(TCategory), excludedModifiers, found))
        {
            // A modifier that fails in one of these ways is reported and skipped; the value keeps
            // what the earlier ones made of it.
            try
            {
                double amount = data.GetAmount(modifier.modifierDataIndex + additionalLevels);
                data.modifierCategoryData.Apply(amount, ref modifiedValue);
            }
            catch (Exception exception) when (exception is IndexOutOfRangeException or DataNotFoundException)
            {
                SendExceptionEvent(exception);
            }
        }
        // Cleared before it is lent again, so old results are neither applied twice nor kept
        // alive.
        found.Clear();
        _spareResults = found;
    }

    public void SendExceptionEvent(Exception exception) => eventManager.SendException(this, exception);

    /// <summary>What applies now, by priority; among equals in the order of registration, targeted ones first.</summary>
    private List<(IModifier Modifier, IModifierData Data)> Search(
        string modifiableId, Type category, IModifier[]? excludedModifiers, List<(IModifier Modifier, IModifierData Data)> results)
    {
        foreach (IModifier modifier in _modifierCache.AimedAt(modifiableId, category))
            AddResults(modifier, forAll: false);
        foreach (IModifier modifier in _modifierCache.AimedAtAll(category))
            AddResults(modifier, forAll: true);
        return results;

        // A modifier can be filed in both lookups; forAll makes each pass take only its own kind
        // of effect, so none counts twice.
        void AddResults(IModifier modifier, bool forAll)
        {
            if (!modifier.canBeApplied || (excludedModifiers?.Contains(modifier) ?? false))
                return;
            foreach (IModifierData data in modifier.modifierDataCollection.modifierDatas)
            {
                if (data.affectAll != forAll || data.modifierCategoryData.GetType() != category)
                    continue;
                // The same modifier may also aim this category at other targets.
                if (!forAll && data.modifiableId != modifiableId)
                    continue;
                // After all of the same priority, so that the order never changes from one call to the next.
                int place = results.Count;
                // With priorities 1, 3, 3 in the list, a new 1 goes to place 1 and a new 3 to the
                // end.
                while (place > 0 && results[place - 1].Data.modifierCategoryData.priority > data.modifierCategoryData.priority)
                    place--;
                results.Insert(place, (modifier, data));
            }
        }
    }
}
