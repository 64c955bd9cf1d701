namespace Veltrane;

public class EventContentSavedData : ContentSavedData
{
    /// <summary>The milestone being played, which equals the number of completed ones.</summary>
    public int milestoneIndex;

    // What the event's progress display has last shown.
    public int displayedMilestoneIndex;
    public float displayedMilestoneProgress;

    /// <summary>The share of completed milestones, from 0 to 1.</summary>
    public float milestonePercentComplete;

    /// <summary>Expected earnings, for the server; the game never reads them back.</summary>
    public PayoutProjection[]? payoutProjection;

    public void CompleteMilestone(int contentMilestoneCount)
    {
        milestoneIndex++;
        milestonePercentComplete = (float)milestoneIndex / contentMilestoneCount;
    }

    public void SetCurrencyProjection(IEnumerable<PayoutProjection>? projections) => payoutProjection = projections?.ToArray();
}
