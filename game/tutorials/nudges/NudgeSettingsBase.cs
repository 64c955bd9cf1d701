namespace Features.NudgeFeature;

/// <summary>The help for one goal.</summary>
public class NudgeSettingsBase
{
    /// <summary>The id of the goal.</summary>
    public string TargetNudgeableId = "";
}
