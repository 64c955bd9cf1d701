/*
 * Holds the saved form of a task slot: its tasks, kind, count and status.
 */
using System.Text.Json.Serialization;

namespace Features.GamePass;

public class TaskSlotState : ITaskSlotState, IJsonConvertableWithInterface
{
    /// <summary>
    /// Names the concrete list type, since a JSON reader can't construct an interface by itself.
    /// </summary>
    [JsonConvertCastTo(typeof(List<TaskState>))]
    public List<ITaskState> Tasks { get; set; } = [];

    public TaskType TaskType { get; set; }

    public int TasksCount { get; set; }

    [JsonIgnore]
    [JsonConvertCastTo(typeof(TaskState))]
    public ITaskState? ActiveTask { get; set; }

    public string SlotId { get; set; } = "";

    /// <summary>
    /// Written as a number, so renumbering SlotStatus would change what existing saves mean.
    /// </summary>
    [JsonConverter(typeof(JsonNumberEnumConverter<SlotStatus>))]
    public SlotStatus Status { get; set; }

    public DatabaseIdObject.IdObject? _id { get; set; }
}
