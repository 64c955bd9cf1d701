namespace Veltrane;

/// <summary>The main game's save is on a day that this version of the game doesn't have.</summary>
public class UnknownStageException(string stageId) : DataException($"The save is on the stage {stageId}, which this version doesn't have");
