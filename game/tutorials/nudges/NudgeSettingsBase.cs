using Quarn.Implementation;
using Veltrane;

namespace Features.NudgeFeature;

/// <summary>The help for one goal.</summary>
public class NudgeSettingsBase
{
    /// <summary>The id of the goal.</summary>
    public string TargetNudgeableId = "";

    /// <summary>Copied for the goal; its handler decides when to offer the help.</summary>
    public Template NudgeHandlerPrototype = null!;

    [Phrase]
    public string NudgePopupTitleKey = null!, NudgePopupDescriptionKey = null!;

    /// <summary>Plays when the player accepts. Its frames stand among the day's tutorials or the shared ones.</summary>
    public PlotPointSequenceDataAsset SequenceData = null!;

    /// <summary>Set by the handler that offers it.</summary>
    public Action? OnNudgeTriggered { get; set; }

    public Action? OnNudgeRejected { get; set; }
}
