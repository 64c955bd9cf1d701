namespace Veltrane;

/// <summary>Times are in milliseconds since 1970.</summary>
public class PromotionSaveData
{
    /// <summary>A new id at every trigger, which tells analytics the runs of a promotion apart.</summary>
    public string? uniqueId;

    /// <summary>Triggered and not yet expired or used up.</summary>
    public bool active;

    /// <summary>The countdown runs only once the promotion's icon has been shown.</summary>
    public bool hasShown;
    public bool expired;

    /// <summary>A last-chance popup is pending.</summary>
    public bool onLastChance;
    public int purchasedCount;

    /// <summary>When it was last triggered.</summary>
    public long startTime;

    /// <summary>When its icon was first shown; below 1 = not yet.</summary>
    public long shownTime;
    public long lastPopupTime;
}
