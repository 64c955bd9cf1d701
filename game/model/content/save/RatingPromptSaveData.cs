namespace Core;

/// <summary>When the player was asked for a rating, and what came of it.</summary>
public class RatingPromptSaveData
{
    /// <summary>No prompt is due before the first check has set this.</summary>
    public bool FirstCoolerOpened;

    /// <summary>In seconds since 1970.</summary>
    public double PreviousRatingPromptRequest;
    public bool HasRatedPositive;
    public int PromptCount;

    /// <summary>Days to wait before the next prompt; 0 until first needed.</summary>
    public int DaysBetweenRePrompts;
}
