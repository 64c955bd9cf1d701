using Core.Loading;
using Core.LoadingSequence.LoadingSequenceEntities;

namespace Core.LoadingSequence;

/// <summary>Keeps a record of a loading sequence, which goes out with the report of its failure.</summary>
public interface ILoadingSequenceMonitor
{
    event Action? StatusUpdated;

    void UpdateStatus(LoadingStage loadingStage, LoadingStageStatus stageStatus, LoadingStageRunner stageRunner, Exception? exception = null);

    LoadingSequenceState GetState();

    /// <summary>Failed as soon as one stage has, Succeed when all have, else None.</summary>
    LoadingStageStatus GetStatus();

    /// <summary>The record as JSON.</summary>
    string GetSerializedState();
}
