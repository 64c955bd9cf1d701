namespace Core.LoadingSequence.LoadingSequenceEntities;

/// <summary>What has become of a stage. Stages of the same name share it. Times are local.</summary>
public class LoadingStageState(string name, DateTime started)
{
    public string Name { get; } = name;

    public LoadingStageStatus CurrentStatus { get; private set; }

    /// <summary>When it was first heard of.</summary>
    public DateTime Started { get; } = started;

    public DateTime Finished { get; private set; }

    /// <summary>Of the last failure, also if the stage went well later.</summary>
    public Exception? Exception { get; private set; }

    public List<LoadingStageStatusData> StageHistory { get; } = [];

    public void Update(LoadingStageStatus status, DateTime now, Exception? exception)
    {
        StageHistory.Add(new LoadingStageStatusData(status, now));
        CurrentStatus = status;
        Finished = now;
        if (status == LoadingStageStatus.Failed) Exception = exception;
    }
}
