/*
 * Collects the reports of loading stages into one list, with one entry per stage name, and turns
 * it into a state value, an overall verdict or JSON. UpdateStatus is the only writer and works
 * under a lock. GetSerializedState builds on GetState, which asks GetStatus for the verdict.
 */
using System.Text.Json.Nodes;
using Core.Loading;
using Core.LoadingSequence.LoadingSequenceEntities;

namespace Core.LoadingSequence;

public class LoadingSequenceMonitor : ILoadingSequenceMonitor
{
    private readonly List<LoadingStageState> _listOfStagesStatus = [];
    private readonly Lock _lockObject = new();

    public event Action? StatusUpdated;

    public void UpdateStatus(LoadingStage loadingStage, LoadingStageStatus stageStatus, LoadingStageRunner stageRunner, Exception? exception = null)
    {
        lock (_lockObject)
        {
            // One reading serves the whole report, so a new entry's Started equals the first time
            // in its history.
            DateTime now = Clock.Provider.GetLocalNow().DateTime;
            LoadingStageState? state = _listOfStagesStatus.Find(known => known.Name == loadingStage.Name);
            if (state is null) _listOfStagesStatus.Add(state = new LoadingStageState(loadingStage.Name, now));
            state.Update(stageStatus, now, exception);
            // Raised with the lock held, once the entry is up to date. The lock lets the same
            // thread in again, so a handler may report too.
            StatusUpdated?.Invoke();
        }
    }

    /// <summary>
    /// Entries started at 10:00:00 and 10:00:04, the second last updated at 10:00:09, give 9
    /// seconds. Data is the live list, so later reports show in it.
    /// </summary>
    public LoadingSequenceState GetState() => _listOfStagesStatus is [var first, ..]
        ? new LoadingSequenceState((float)(_listOfStagesStatus[^1].Finished - first.Started).TotalSeconds, GetStatus(), _listOfStagesStatus)
        : new LoadingSequenceState(0, LoadingStageStatus.None, []);

    public LoadingStageStatus GetStatus()
    {
        if (_listOfStagesStatus.Exists(state => state.CurrentStatus == LoadingStageStatus.Failed)) return LoadingStageStatus.Failed;
        return _listOfStagesStatus.TrueForAll(state => state.CurrentStatus == LoadingStageStatus.Succeed) ? LoadingStageStatus.Succeed : LoadingStageStatus.None;
    }

    public string GetSerializedState()
    {
        LoadingSequenceState state = GetState();
        return new JsonObject
        {
            ["TotalTime"] = state.TotalTime,
            ["Status"] = $"{state.Status}",
            ["Data"] = new JsonArray([.. state.Data.Select(Write)]),
        }.ToJsonString();
    }

    private static JsonNode? Write(LoadingStageState state) => new JsonObject
    {
        ["Name"] = state.Name,
        ["CurrentStatus"] = $"{state.CurrentStatus}",
        ["Started"] = state.Started,
        ["Finished"] = state.Finished,
        ["Exception"] = state.Exception?.ToString(),
        ["StageHistory"] = new JsonArray(
            [.. state.StageHistory.Select(entry => (JsonNode?)new JsonObject { ["Status"] = $"{entry.Status}", ["StartTime"] = entry.StartTime })]),
    };
}
