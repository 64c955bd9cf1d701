namespace Features.NudgeFeature;

/// <summary>The help for one goal.</summary>
[Unfinished("when and how it nudges")]
public class NudgeSettingsBase
{
    /// <summary>The id of the goal.</summary>
    public string TargetNudgeableId = "";
}
