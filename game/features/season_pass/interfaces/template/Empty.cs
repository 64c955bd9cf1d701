namespace Features.GamePass;

/// <summary>The template that stands in while no pass is scheduled.</summary>
public static class Empty
{
    /// <summary>Empties the template that it is given, and returns it.</summary>
    public static GamePassCompleteDataModel GetEmpty(GamePassCompleteDataModel template)
    {
        template.GamePassDataModel = new GamePassDataModel { StartDate = "2021-01-01", EndDate = "2021-01-01", UniqueId = "0" };
        template.DailyTasksData = new DailyTasksData();
        template.DefaultTasksData = new DefaultTasksData();
        template.QuestGroupsData = new QuestGroupsData();
        template.RewardsData = new RewardsData();
        template.GamePassPromotionsData = new GamePassPromotionsData { SeasonPassPromotions = [] };
        template.Scheduled = false;
        return template;
    }
}
