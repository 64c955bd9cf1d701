namespace Veltrane;

/// <summary>What a <see cref="Milestone"/> is made of.</summary>
public class MilestoneParameters
{
    public required IMilestoneData milestoneData { get; set; }

    public required MilestoneSavedData milestoneSavedData { get; set; }

    public required IEventManager eventManager { get; set; }
}
