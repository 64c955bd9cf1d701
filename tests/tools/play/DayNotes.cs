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

    public override string ToString() =>
        $"""
        Day {Number}: first purchase {Diary.Write(FirstPurchase)}, first goal {Diary.Write(FirstGoal)}, first automation {Diary.Write(FirstAutomation)}, can end after {Diary.Write(Ready)}
            longest quiet {Diary.Write(LongestQuiet)}, before "{QuietBefore}"; longest saving {Diary.Write(LongestWait)}, for "{LongestWish}"
        """;
}
