using Vuxo.ManagerHandlerContract;

namespace Features.NudgeFeature;

/// <summary>Gives the goals that have one their nudge.</summary>
[Unfinished("no goal gets its nudge")]
public class NudgeManager : Component, IGenericManager<INudgeable>
{
    [Authored]
    public List<NudgeSettingsBase> NudgeSettings = [];

    public void RegisterHandler(INudgeable handler)
    {
    }

    public void ApplySettingsTo(INudgeable handler)
    {
        if (NudgeSettings.Find(settings => settings.TargetNudgeableId == handler.GetNudgeableID()) is { } match)
            handler.ApplySettings(match);
    }

    public void UnregisterHandler(INudgeable handler)
    {
    }

    protected override void OnCreated() => ManagerContract<NudgeManager, INudgeable>.RegisterManager(this);

    protected override void OnDestroyed() => ManagerContract<NudgeManager, INudgeable>.UnregisterManager(this);
}
