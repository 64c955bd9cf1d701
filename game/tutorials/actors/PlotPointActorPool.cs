using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>The actors that no frame needs at the moment.</summary>
public class PlotPointActorPool
{
    private readonly Dictionary<Type, List<PlotPointBaseActor>> _pool = [];

    public void AddActor(PlotPointBaseActor actor)
    {
        if (!_pool.TryGetValue(actor.data.GetType(), out List<PlotPointBaseActor>? actors)) _pool[actor.data.GetType()] = actors = [];
        actors.Add(actor);
    }

    /// <summary>Takes out the first that fits the record; null when none does.</summary>
    public PlotPointBaseActor? GetActor(IPlotPointActorData actorData)
    {
        if (!_pool.TryGetValue(actorData.GetType(), out List<PlotPointBaseActor>? actors)) return null;
        PlotPointBaseActor? found = actors.Find(actor => actor.ShouldReuse(actorData));
        if (found is not null) actors.Remove(found);
        return found;
    }

    public void Clear() => _pool.Clear();
}
