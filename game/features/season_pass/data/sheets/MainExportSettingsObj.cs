/*
 * Holds the settings row as flat public fields, which GoogleSheetProvider.HeadOf regroups into a
 * template's head, its colours among them. Text fields start out empty, not null.
 */
namespace Features.GamePass;

/// <summary>The one row of the sheet that holds a template's head.</summary>
public class MainExportSettingsObj
{
    public string uniqueId = "", startDate = "", endDate = "", shortName = "", longName = "";
    /// <summary>
    /// HeadOf puts these into one list, in the order of their numbers.
    /// </summary>
    public string startingQuests0 = "", startingQuests1 = "", startingQuests2 = "", startingQuests3 = "", startingQuests4 = "";
    public string defaultTasksSheets = "", dailyTasksSheet = "", questSheets0 = "", rewardsSheet = "";
    public bool isChallengeActive;
    public string purchaseReminderPlotPoint = "", fTUEPlotPoint = "", fTUEDialogDescriptionText = "";
    public int dailyResetTimeInMinutes;
    public string gradientColor1 = "", gradientColor2 = "", questColor = "", dailyColor = "", defaultColor = "";
    public string seasonPassBackground = "", seasonPassFeaturedReward = "";
    public int featuredRewardTier;
    /// <summary>
    /// HeadOf copies neither these nor the scale below into the template.
    /// </summary>
    public string gradientOverlayColor = "", gradientOverlayAlpha = "", backgroundImagePatternURL = "";
    public float backgroundImagePatternScale;
}
