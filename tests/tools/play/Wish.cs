namespace Tests.Tools.Play;

/// <summary>Something to save for.</summary>
/// <param name="Gain">How much more the town earns in a second once it is there.</param>
/// <param name="Fulfil">Buys it, or a good part of it; false when there are too few coins yet.</param>
internal sealed record Wish(double Cost, double Gain, Func<bool> Fulfil)
{
    /// <summary>The seconds until the wish has been paid for and has earned its price again.</summary>
    public double Patience(double held, double income) => Math.Max(0, Cost - held) / income + Cost / Gain;
}
