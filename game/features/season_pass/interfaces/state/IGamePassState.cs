namespace Features.GamePass;

public enum GamePassStatus
{
    NotStarted = 0,
    Started = 1,
    EndedNotClaimed = 2,
    EndedClaimed = 3,
    NotScheduled = 4,
}

public interface IGamePassState
{
    GamePassStatus Status { get; }

    /// <summary>Counts the changes of the pass: of two records, the one with the higher number is the later.</summary>
    int StateVersion { get; set; }
}
