/*
 * Holds one value together with the type it was stored under, and derives the pass's tasks, dates,
 * tracks and id from it. These getters go through Template, so SetData must first have been called
 * with a GamePassCompleteDataModel; otherwise they throw. Tasks and tracks are built anew on each
 * call, so changes to a returned list don't reach the holder.
 */
namespace Features.GamePass;

public class GamePassDataObject : IGamePassDataObject
{
    private object? _data;
    private Type? _dataType;

    private GamePassCompleteDataModel Template => GetData<GamePassCompleteDataModel>();

    /// <summary>A holder of the empty template.</summary>
    public static GamePassDataObject OfNoPass()
    {
        var holder = new GamePassDataObject();
        holder.SetData(Empty.GetEmpty(new GamePassCompleteDataModel()));
        return holder;
    }

    public List<ITask> GetTasks() =>
    [
        .. DefaultTasksBuilder.CreateTasks(Template.DefaultTasksData),
        .. DailyTasksBuilder.CreateTasks(Template.DailyTasksData, GetStartDate(), GetEndDate()),
        .. QuestTasksBuilder.CreateTasks(Template.QuestGroupsData),
    ];

    public DateTime GetStartDate() => GamePassDataModel.ParseDate(Template.GamePassDataModel.StartDate);

    public DateTime GetEndDate() => GamePassDataModel.ParseDate(Template.GamePassDataModel.EndDate);

    public List<ITrack> GetTracks()
    {
        TrackBase free = new(TrackType.Free), premium = new(TrackType.Premium);
        foreach (TierReward tier in Template.RewardsData.Tiers)
        {
            // Both tracks get an entry for each tier with the same point thresholds; only the
            // reward differs.
            free.Rewards.Add(new TrackRewardBase(tier.Tier, tier.PointsRequired, tier.TotalPointsRequired, tier.FreeReward, free));
            premium.Rewards.Add(new TrackRewardBase(tier.Tier, tier.PointsRequired, tier.TotalPointsRequired, tier.PaidReward, premium));
            // Only the free track is activated, and only when there is at least one tier; the
            // premium track keeps the status it was constructed with.
            free.SetStatus(TrackStatus.Active);
        }
        return [free, premium];
    }

    public string GetId() => Template.GamePassDataModel.UniqueId;

    public void SetData<T>(T value)
    {
        // Null throws before anything is assigned, so the previous value stays.
        _data = value ?? throw new NullReferenceException("GamePass Trying to set null Data");
        // The static type, not the value's own: a template stored through SetData<object> can't be
        // read back as GamePassCompleteDataModel.
        _dataType = typeof(T);
    }

    public T GetData<T>()
    {
        if (_data is null) throw new NullReferenceException("GamePass Trying to get null Data");
        // The types must match exactly; asking for a base class or an interface throws too.
        return _dataType == typeof(T) ? (T)_data : throw new ArgumentException("GamePass Data type is not the same");
    }
}
