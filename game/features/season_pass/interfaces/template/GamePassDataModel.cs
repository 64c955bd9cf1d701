using System.Globalization;
using Veltrane;

namespace Features.GamePass;

/// <summary>The head of a template. The members without a remark are the designers' notes, which the game doesn't read.</summary>
public class GamePassDataModel
{
    /// <summary>The server's id of the template, in the paths of load and save.</summary>
    public string? Oid { get; set; }

    /// <summary>Names the pass, in analytics too.</summary>
    public string UniqueId { get; set; } = "";

    /// <summary>Like <see cref="EndDate"/>, in UTC unless it names its zone.</summary>
    public string? StartDate { get; set; }

    public string? EndDate { get; set; }

    public List<string>? StartingQuests { get; set; }

    public string? DefaultTasksSheets { get; set; }

    public string? DailyTasksSheet { get; set; }

    public List<string>? QuestSheets { get; set; }

    public string? RewardsSheet { get; set; }

    public bool IsChallengeActive { get; set; }

    public string? PurchaseReminderPlotPoint { get; set; }

    public string? FTUEPlotPoint { get; set; }

    public int DailyResetTimeInMinutes { get; set; }

    /// <summary>The theme's colours.</summary>
    public Colors? Colors { get; set; }

    /// <summary>The address of the theme's picture.</summary>
    public string? SeasonPassBackground { get; set; }

    public string? SeasonPassFeaturedReward { get; set; }

    /// <summary>The tier, from 1, whose premium reward stands for the pass.</summary>
    public int FeaturedRewardTier { get; set; }

    public string? ShortName { get; set; }

    /// <summary>The phrase key of the title.</summary>
    public string LongName { get; set; } = "";

    /// <summary>Six phrase keys that take the place of the introduction's own.</summary>
    public List<string>? ThemedIntroLocKeys { get; set; }

    /// <summary>Reads one of the server's dates.</summary>
    public static DateTime ParseDate(string? text) =>
        DateTime.Parse(text ?? "", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);

    /// <summary>In seconds since 1970.</summary>
    public double GetStartDateAsUnixTimestamp()
    {
        try
        {
            return TimerUtil.ToTimestamp(ParseDate(StartDate));
        }
        catch (FormatException mistake)
        {
            throw new InvalidOperationException("Invalid StartDate format.", mistake);
        }
    }
}

/// <summary>Hexadecimal, without the "#".</summary>
public class Colors
{
    public string? GradientColor1 { get; set; }

    public string? GradientColor2 { get; set; }

    public string? QuestColor { get; set; }

    public string? DailyColor { get; set; }

    /// <summary>The colour of the premium track.</summary>
    public string? DefaultColor { get; set; }
}
