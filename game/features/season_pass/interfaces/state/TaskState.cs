/*
 * Holds the saved form of one task, its status, points and goal progress, beside a link to a live
 * object that stays out of the JSON.
 */
using System.Text.Json.Serialization;

namespace Features.GamePass;

public class TaskState : ITaskState
{
    public string TaskId { get; set; } = "";

    public string OriginalTaskId { get; set; } = "";

    public TaskStatus Status { get; set; }

    public int CompletePoints { get; set; }

    public TaskType TaskType { get; set; }

    public int InternalIndex { get; set; }

    /// <summary>The progress of the goal behind the task.</summary>
    public double Progression { get; set; }

    public int NumberOfTimesClaimedBefore { get; set; }

    /// <summary>
    /// Null after a load until it is set again, because the JSON doesn't carry it.
    /// </summary>
    [JsonIgnore]
    public ITaskObject? TaskObject { get; set; }

    public bool IsClone { get; set; }

    /// <summary>
    /// Read and written as "_id" in the JSON, whatever the property is called here.
    /// </summary>
    [JsonPropertyName("_id")]
    public DatabaseIdObject.IdObject? oid { get; set; }

    public override string ToString() => TaskId;
}
