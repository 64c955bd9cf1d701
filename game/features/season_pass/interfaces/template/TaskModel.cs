namespace Features.GamePass;

/// <summary>One task of a template. The list that holds it decides its kind; members without a remark aren't read.</summary>
public class TaskModel
{
    public string? Type { get; set; }

    /// <summary>Default tasks and quests of one group share a slot; daily tasks of one group share a day.</summary>
    public string Group { get; set; } = "";

    /// <summary>Also the id of the goal behind the task, so no two rows may share it.</summary>
    public string ID { get; set; } = "";

    /// <summary>What counts: see <see cref="RuntimeGoalContainer"/>.</summary>
    public string? Action { get; set; }

    /// <summary>Where it counts: "Both", "TimeLimitedEvent", or else in the town.</summary>
    public string? ContentMode { get; set; }

    /// <summary>A phrase key, filled with the two values.</summary>
    public string Description { get; set; } = "";

    /// <summary>The target, a whole number.</summary>
    public string Value1 { get; set; } = "";

    public string? Value2 { get; set; }

    public string? TargetDataId { get; set; }

    public string? Rarity { get; set; }

    /// <summary>What a claim adds to both tracks.</summary>
    public int Points { get; set; }

    public string? Duration { get; set; }

    public float Cooldown { get; set; }
}
