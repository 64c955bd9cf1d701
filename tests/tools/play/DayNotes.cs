namespace Tests.Tools.Play;

/// <summary>When things happened on a day, counted from its morning, and whether it kept the rules of the pace.</summary>
internal sealed class DayNotes(int number)
{
    /// <summary>The heads of the columns that <see cref="ToString"/> fills.</summary>
    public const string Heads = "day     lasts  levels  visits  empty  goals   met  longest wait for a goal                      last goal                    poorest opening";

    /// <summary>The day's number; 0 for the time after the last day.</summary>
    public int Number => number;
    public TimeSpan? FirstPurchase { get; set; }
    public TimeSpan? FirstGoal { get; set; }
    public TimeSpan? FirstAutomation { get; set; }

    /// <summary>When the day could end.</summary>
    public TimeSpan? Ready { get; set; }

    /// <summary>How many levels the player's cards gained.</summary>
    public int BetterCards { get; set; }

    public int Goals { get; set; }

    /// <summary>How many of the goals were met as soon as they were on offer.</summary>
    public int MetGoals { get; set; }
    public string LastGoal { get; set; } = "";
    public int Visits { get; set; } = 1;

    /// <summary>The most visits in a row at which no goal was claimed.</summary>
    public int EmptyVisits { get; set; }

    /// <summary>The longest time from one claimed goal to the next.</summary>
    public TimeSpan LongestWait { get; set; }
    public string LateGoal { get; set; } = "";

    /// <summary>The longest of those times in which the player either stayed or looked in for nothing.</summary>
    public TimeSpan LongestWaitInVain { get; set; }

    /// <summary>The least that a newly opened shop paid in a round, as a multiple of what the best other one did.</summary>
    public double PoorestOpening { get; set; } = double.PositiveInfinity;
    public string PoorestShop { get; set; } = "";

    /// <summary>The rules that the day broke. A single absence is as long as the player makes it, and breaks none.</summary>
    public IEnumerable<string> Faults()
    {
        if (Ready is null) yield return "doesn't end";
        if (LongestWaitInVain > Ready / 3) yield return "a wait of over a third of the day";
        if (EmptyVisits > 1) yield return "several visits without a goal";
        if (PoorestOpening < 1) yield return "a shop that pays less than an older one";
    }

    public override string ToString() =>
        $"{(Number > 0 ? Number : "on"),3} {Diary.Write(Ready),9} {BetterCards,7} {Visits,7} {EmptyVisits,6} {Goals,6} {MetGoals,5} "
        + $"{Diary.Write(LongestWait),9} = {LongestWait / Ready,4:0.00} {LateGoal,-28} {LastGoal,-28} "
        + $"× {PoorestOpening,4:0.0} {PoorestShop}{string.Concat(Faults().Select(fault => $"  ! {fault}"))}";
}
