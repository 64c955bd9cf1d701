namespace Benchmarks;

/// <summary>What something may cost at the most.</summary>
internal sealed record Bar(string Name, double Most, string Unit)
{
    private const string Mark = "measured\t";

    /// <summary>For what the whole process takes of the processor.</summary>
    public static Bar PerSecond(string name, double milliseconds) => new(name, milliseconds, "ms a second");

    /// <summary>Hands a figure from the trial's process to the one that judges.</summary>
    public void Tell(double figure, string remark = "") => Console.WriteLine($"{Mark}{Name}\t{figure}\t{remark}");

    /// <summary>What was told of this bar in a trial's output, if anything.</summary>
    public (double Figure, string Remark)? Find(IEnumerable<string> output) =>
        output.LastOrDefault(line => line.StartsWith($"{Mark}{Name}\t", StringComparison.Ordinal))?.Split('\t') is [_, _, var figure, var remark]
            ? (double.Parse(figure), remark)
            : null;

    /// <summary>Prints the verdict; false when the bar was missed or not measured.</summary>
    public bool Judge(IEnumerable<string> output)
    {
        (double Figure, string Remark)? told = Find(output);
        bool isMet = told?.Figure <= Most;
        string verdict = isMet ? "met" : told is null ? "NOT MEASURED" : "MISSED";
        Console.WriteLine($"{verdict,-12} {Name,-34} {told?.Figure,7:0.###} of {Most} {Unit}   {told?.Remark}".TrimEnd());
        return isMet;
    }
}
