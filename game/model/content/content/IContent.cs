namespace Veltrane;

/// <summary>A playable content, the main game or a timed event: its stages in order, and the one that is played.</summary>
public interface IContent
{
    string Id { get; }

    IContentData contentData { get; }

    ContentSavedData contentSavedData { get; }

    /// <summary>Null on the first stage.</summary>
    string? previousStageId { get; }

    /// <summary>Null while no stage has begun.</summary>
    IStage? currentStage { get; }

    /// <summary>Null on the last stage.</summary>
    string? nextStageId { get; }

    /// <summary>The running stage's id, otherwise that of the stage the player has reached.</summary>
    string? currentStageId { get; }

    /// <summary>The place of the current stage in play order; -1 when it isn't one of the content's.</summary>
    int currentStageIndex { get; }

    /// <summary>Null for a content without trades.</summary>
    TradeSet? TradeSet { get; }

    void Load();

    /// <summary>Ascends the current stage, when enough of its goals are claimed.</summary>
    void Ascend();

    void BeginStage(IStage stage);

    /// <summary>Moves the player's saved place on to the next stage.</summary>
    void AdvanceStage();

    void EndStage();
}
