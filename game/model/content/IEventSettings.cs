namespace Veltrane;

/// <summary>What an event pays out, and when each of its milestones was completed.</summary>
public interface IEventSettings
{
    IEventSettingsSavedData eventSettingsSavedData { get; }

    /// <summary>In milliseconds since 1970; the time may lie ahead. An unknown milestone is reported.</summary>
    void SetMilestoneCompletionTime(string milestoneId, long timestampInMilliseconds);
}
