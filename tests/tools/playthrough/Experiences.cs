namespace Tests.Tools.Playthrough;

/// <summary>What a long game has to include.</summary>
internal enum Experience
{
    Terms,
    EveryMorningsStory,
    NightMinimised,
    NightClosed,
    Pack,
    Nap,
    Lanterns,
    Crate,
    FreeCrate,
    ShelfCard,
    Trade,
    Regatta,
    KiteDays,
    WholePass,
    PrizePlaced,
    LinkedAccount,
    OtherLanguage,
    LastGoal,
    ComingSoon,
}

/// <summary>Ticks off what the player has lived through, and prints each when it first happens.</summary>
internal sealed class Experiences
{
    private readonly HashSet<Experience> _lived = [];

    public IEnumerable<Experience> Missing => Enum.GetValues<Experience>().Except(_lived);

    public bool Has(Experience experience) => _lived.Contains(experience);

    public void Note(Experience experience, string details = "")
    {
        if (_lived.Add(experience)) Console.WriteLine($"  {experience} {details}".TrimEnd());
    }
}
