namespace Core.LoadingSequence.LoadingSequenceEntities;

/// <param name="TotalTime">In seconds.</param>
/// <param name="Data">The stages in the order in which they were first heard of.</param>
public readonly record struct LoadingSequenceState(float TotalTime, LoadingStageStatus Status, IReadOnlyList<LoadingStageState> Data);
