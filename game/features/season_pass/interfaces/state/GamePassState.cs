using System.Globalization;

namespace Features.GamePass;

/// <summary>A player's progress in one pass: what the screens read and what is saved. Readers share it and never change it.</summary>
public class GamePassState : IGamePassState, IJsonConvertableWithInterface
{
    public GamePassStatus Status { get; set; }

    /// <summary>Free, then premium.</summary>
    [JsonConvertCastTo(typeof(List<TrackState>))]
    public List<ITrackState> Tracks { get; set; } = [];

    /// <summary>The dates say which pass the record belongs to. The running pass always has those of its template.</summary>
    public string? StartDate { get; set; }

    public string? EndDate { get; set; }

    /// <summary>The day of the pass on which this player began; 0 until then.</summary>
    public int UserStartDay { get; set; }

    [JsonConvertCastTo(typeof(List<TaskSlotState>))]
    public List<ITaskSlotState> TasksSlots { get; set; } = [];

    /// <summary>The server's id of this record; null until it has given one.</summary>
    public string? _id { get; set; }

    public bool HasSeenIntro { get; set; }

    public int StateVersion { get; set; }

    public bool HasSeenMapIntro { get; set; }

    /// <summary>The server's name for the pass that this record belongs to; null until it has given one.</summary>
    public string? TemplateInstanceId { get; set; }

    /// <summary>An instant as the record holds it.</summary>
    public static string DateText(DateTime time) => time.ToString(CultureInfo.InvariantCulture);
}
