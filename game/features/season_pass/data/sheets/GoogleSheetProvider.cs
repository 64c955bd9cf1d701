/*
 * Loads the chosen set through GameData, then maps its rows onto the parts of a template: the
 * head, the daily and default tasks, the quest chains and the tiers. The awaited load must come
 * first, because the static tables hold whatever was loaded last. TaskOf copies the columns that
 * the three kinds of task share, and QuestOf adds the one that only quests have. The template
 * passed in is changed in place.
 */
namespace Features.GamePass;

/// <summary>Turns the built-in sheet tables into a template.</summary>
public static class GoogleSheetProvider
{
    /// <summary>Fills the template and returns it. A tier that lacks one of its two rows is an error.</summary>
    public static async Task<GamePassCompleteDataModel> LoadFromDataSheet(GamePassCompleteDataModel template, bool alternativeSet)
    {
        await GameData.Instance.LoadDataAsync(alternativeSet);
        // The head is the first row; an empty settings table fails here with an index error.
        template.GamePassDataModel = HeadOf(GameData.mainExportSettings[0]);
        template.DailyTasksData = new DailyTasksData { DailyTasks = [.. GameData.dailyTasksExport.Where(IsFilled).Select(TaskOf<DailyTask>)] };
        template.DefaultTasksData = new DefaultTasksData { DefaultTasks = [.. GameData.defaultTasksExport.Where(IsFilled).Select(TaskOf<DefaultTask>)] };
        // Rows with the same _group form one chain. GroupBy keeps the sheet's order, for the
        // chains by first appearance and for the quests within each: rows of groups A, B, A give
        // two chains, the first with rows 1 and 3, the second with row 2.
        template.QuestGroupsData = new QuestGroupsData
        {
            QuestGroups =
            [
                .. GameData.questTasksExport.Where(IsFilled).GroupBy(row => row._group, QuestOf)
                    .Select(chain => new QuestTasksData { QuestTasks = [.. chain] }),
            ],
        };
        // Tiers come in the order in which their numbers first appear in the sheet; nothing sorts
        // them.
        template.RewardsData = new RewardsData { Tiers = [.. GameData.rewardsExport.GroupBy(row => row.tiers).Select(TierOf)] };
        template.GamePassPromotionsData = new GamePassPromotionsData();
        return template;
    }

    /// <summary>
    /// Rows without an id, such as blank lines of a sheet, make no task.
    /// </summary>
    private static bool IsFilled(TasksExportObj row) => !string.IsNullOrEmpty(row.iD);

    /// <summary>
    /// StartingQuests gets five entries whatever the row holds, so a blank column leaves a blank
    /// entry at its place.
    /// </summary>
    private static GamePassDataModel HeadOf(MainExportSettingsObj row) => new()
    {
        UniqueId = row.uniqueId,
        StartDate = row.startDate,
        EndDate = row.endDate,
        StartingQuests = [row.startingQuests0, row.startingQuests1, row.startingQuests2, row.startingQuests3, row.startingQuests4],
        DefaultTasksSheets = row.defaultTasksSheets,
        DailyTasksSheet = row.dailyTasksSheet,
        QuestSheets = [row.questSheets0],
        IsChallengeActive = row.isChallengeActive,
        PurchaseReminderPlotPoint = row.purchaseReminderPlotPoint,
        FTUEPlotPoint = row.fTUEPlotPoint,
        DailyResetTimeInMinutes = row.dailyResetTimeInMinutes,
        Colors = new Colors
        {
            GradientColor1 = row.gradientColor1,
            GradientColor2 = row.gradientColor2,
            QuestColor = row.questColor,
            DailyColor = row.dailyColor,
            DefaultColor = row.defaultColor,
        },
        SeasonPassBackground = row.seasonPassBackground,
        SeasonPassFeaturedReward = row.seasonPassFeaturedReward,
        FeaturedRewardTier = row.featuredRewardTier,
        ShortName = row.shortName,
        LongName = row.longName,
    };

    private static T TaskOf<T>(TasksExportObj row) where T : TaskModel, new() => new()
    {
        Type = row.type,
        Group = row._group,
        ID = row.iD,
        Action = row.action,
        ContentMode = row.contentMode,
        Description = row.description,
        Value1 = row.value1,
        Value2 = row.value2,
        TargetDataId = row.targetDataId,
        Rarity = row.rarity,
        Points = row.points,
        Duration = row.duration,
        Cooldown = row.cooldown,
    };

    /// <summary>
    /// QuestNextId is set after the shared columns, as TaskOf only knows the base row.
    /// </summary>
    private static QuestTask QuestOf(QuestTasksExportObj row)
    {
        QuestTask quest = TaskOf<QuestTask>(row);
        quest.QuestNextId = row.QuestNextId;
        return quest;
    }

    /// <summary>
    /// Takes the first free and the first premium row of the tier; First throws when either is
    /// absent, and further rows are ignored. Both point values come from the free row, so changing
    /// them in the premium row alone has no effect.
    /// </summary>
    private static TierReward TierOf(IGrouping<int, RewardsExportObj> rows)
    {
        RewardsExportObj free = rows.First(row => !row.isPremium);
        return new TierReward
        {
            Tier = rows.Key,
            FreeReward = RewardOf(free),
            PaidReward = RewardOf(rows.First(row => row.isPremium)),
            PointsRequired = free.PointsRequired,
            TotalPointsRequired = free.TotalPointsReq,
        };
    }

    private static RewardData RewardOf(RewardsExportObj row) =>
        new() { RewardType = row.rewardType, CardType = row.cardType, Reward = row.rewardID, Amount = row.amount, IsPremium = row.isPremium };
}
