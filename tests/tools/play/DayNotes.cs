namespace Tests.Tools.Play;

/// <summary>When things happened on a day, counted from its morning.</summary>
internal sealed class DayNotes(int number)
{
    public int Number => number;
    public TimeSpan? FirstPurchase { get; set; }
    public TimeSpan? FirstGoal { get; set; }
    public TimeSpan? FirstAutomation { get; set; }

    /// <summary>When the day could end.</summary>
    public TimeSpan? Ready { get; set; }

    /// <summary>The longest time without anything new.</summary>
    public TimeSpan LongestQuiet { get; set; }
    public string QuietBefore { get; set; } = "";

    /// <summary>The longest time that the player had to save for something.</summary>
    public TimeSpan LongestWait { get; set; }
    public string LongestWish { get; set; } = "";

    /// <summary>The longest time from one claimed goal to the next.</summary>
    public TimeSpan LongestWithoutGoal { get; set; }
    public string LateGoal { get; set; } = "";

    /// <summary>The least that a newly opened shop paid in a round, as a multiple of what the best other one did.</summary>
    public double PoorestOpening { get; set; } = double.PositiveInfinity;
    public string PoorestShop { get; set; } = "";

    public override string ToString() =>
        $"""
        Day {Number}: first purchase {Diary.Write(FirstPurchase)}, first goal {Diary.Write(FirstGoal)}, first automation {Diary.Write(FirstAutomation)}, can end after {Diary.Write(Ready)}
            longest quiet {Diary.Write(LongestQuiet)}, before "{QuietBefore}"; longest saving {Diary.Write(LongestWait)}, for "{LongestWish}"
            longest without a goal {Diary.Write(LongestWithoutGoal)}, before {LateGoal}; poorest opening × {PoorestOpening:0.0}, of {PoorestShop}
        """;
}
