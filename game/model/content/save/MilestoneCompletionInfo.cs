namespace Veltrane;

public class MilestoneCompletionInfo
{
    private const long NotCompleted = long.MaxValue;

    public string? milestoneId;

    /// <summary>In milliseconds since 1970; the largest number = not completed.</summary>
    public long completionTime;

    /// <summary>For reading a stored record.</summary>
    public MilestoneCompletionInfo()
    {
    }

    public MilestoneCompletionInfo(string milestoneId)
    {
        this.milestoneId = milestoneId;
        Reset();
    }

    public void Reset() => completionTime = NotCompleted;
}
