/*
 * Pairs goals with handlers in a dictionary. ApplySettingsTo matches a goal's id to an entry,
 * creates that entry's handler under this node and binds it; UnregisterHandler unbinds and
 * destroys it.
 */
using Vuxo.ManagerHandlerContract;

namespace Features.NudgeFeature;

/// <summary>Gives each active goal that has a nudge a handler, which watches it. There is one manager for all scenes.</summary>
public class NudgeManager : Component, IGenericManager<INudgeable>
{
    [Authored]
    public List<NudgeSettingsBase> NudgeSettings = [];

    private readonly Dictionary<INudgeable, NudgeHandlerBase> _nudgeablesToHandlers = [];

    /// <summary>
    /// Creates nothing: a handler needs settings, and ApplySettingsTo finds those.
    /// </summary>
    public void RegisterHandler(INudgeable handler)
    {
    }

    /// <summary>The first entry for the goal counts.</summary>
    public void ApplySettingsTo(INudgeable goal)
    {
        // A goal that has a handler keeps it, so a repeated call starts no second watch.
        if (_nudgeablesToHandlers.ContainsKey(goal) || NudgeSettings.Find(entry => entry.TargetNudgeableId == goal.GetNudgeableID()) is not { } settings) return;
        NudgeHandlerBase handler = _nudgeablesToHandlers[goal] = settings.NudgeHandlerPrototype.Create<NudgeHandlerBase>(Node);
        handler.Bind(goal);
        goal.ApplySettings(settings);
    }

    public void UnregisterHandler(INudgeable goal)
    {
        if (!_nudgeablesToHandlers.Remove(goal, out NudgeHandlerBase? handler)) return;
        // Unbinding comes first, so that the handler can withdraw its offer before its object is
        // destroyed.
        handler.Unbind(goal);
        handler.Object.Destroy();
    }

    protected override void OnCreated()
    {
        // A later manager destroys itself without registering, and the first one keeps its
        // handlers.
        if (ManagerContract<NudgeManager, INudgeable>.GetManager() is not null)
        {
            Object.Destroy();
            return;
        }
        Object.KeepBetweenScenes();
        ManagerContract<NudgeManager, INudgeable>.RegisterManager(this);
    }

    protected override void OnDestroyed() => ManagerContract<NudgeManager, INudgeable>.UnregisterManager(this);
}
