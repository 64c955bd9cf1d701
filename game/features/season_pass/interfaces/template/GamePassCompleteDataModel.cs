namespace Features.GamePass;

/// <summary>The template of one pass, as the server sends it. The game never changes it.</summary>
public class GamePassCompleteDataModel
{
    /// <summary>False only for the empty template.</summary>
    public bool Scheduled { get; set; } = true;

    public GamePassDataModel GamePassDataModel { get; set; } = null!;

    public DailyTasksData DailyTasksData { get; set; } = null!;

    public DefaultTasksData DefaultTasksData { get; set; } = null!;

    public QuestGroupsData QuestGroupsData { get; set; } = null!;

    public RewardsData RewardsData { get; set; } = null!;

    public GamePassPromotionsData? GamePassPromotionsData { get; set; }
}
