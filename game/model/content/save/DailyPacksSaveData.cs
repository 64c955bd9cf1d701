namespace Veltrane;

/// <summary>
/// Which of the market's free packs were taken today, in the town and in events together. Any date but today's is over, so that a
/// clock that is set right keeps nothing locked.
/// </summary>
public class DailyPacksSaveData
{
    /// <summary>By the player's own calendar.</summary>
    public DateOnly Date;

    /// <summary>Ids of the offers.</summary>
    public List<string> Taken = [];

    private static DateOnly Today => DateOnly.FromDateTime(Clock.Local(Clock.UtcNow));

    public bool IsTaken(string offerId) => Taken.Contains(offerId) && Date == Today;

    public void Take(string offerId)
    {
        if (Date != Today) (Date, Taken) = (Today, []);
        Taken.Add(offerId);
    }
}
