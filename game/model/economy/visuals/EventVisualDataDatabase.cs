namespace Veltrane;

/// <summary>What an event changes about the main game's look.</summary>
public class EventVisualDataDatabase : VisualDataDatabase
{
    public StageVisualDataAsset? stage => stageVisualData?[0];
}
