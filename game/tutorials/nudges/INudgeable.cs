using Vuxo.ManagerHandlerContract;

namespace Features.NudgeFeature;

/// <summary>A goal with which the game helps a player who seems stuck.</summary>
public interface INudgeable : IHandler<NudgeSettingsBase>
{
    /// <summary>Null when there is no help for it.</summary>
    NudgeSettingsBase? nudgeSettings { get; }

    string? GetNudgeableID();
}
