namespace Veltrane;

/// <summary>A playable content: the main game or a timed event.</summary>
public interface IContent
{
    string Id { get; }
    IContentData contentData { get; }
    ContentSavedData contentSavedData { get; }

    /// <summary>Null while no stage has begun.</summary>
    IStage? currentStage { get; }
}
