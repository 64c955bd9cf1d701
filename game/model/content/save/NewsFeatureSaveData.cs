using Veltrane;

namespace Core;

public class NewsFeatureSaveData
{
    /// <summary>Ids of the posts that the player has read, in that order.</summary>
    public List<string> _viewedNewsFeatures = [];

    /// <summary>The main game's record, made on first use; null until the player's state is loaded.</summary>
    public static NewsFeatureSaveData? Instance =>
        PlayerSaveState.LoadedMainSave is { } save ? save.NewsFeatureSaveData ??= new NewsFeatureSaveData() : null;

    public List<string> ViewedNewsFeatures => _viewedNewsFeatures;
}
