namespace Quarn.Implementation;

/// <summary>Holds further sequences back, or lets them start again.</summary>
public class SetPlotPointPlaybackAvailabilityAction : BusAction
{
    public bool canPlay { get; set; }

    public override void ResetAction() => canPlay = false;
}
