using Quarn.Framework;

namespace Quarn.Tools;

// The game reads packed content, so the editor has no files to write: none of these does anything.
public partial class PlotPointEditor
{
    public bool SaveFileLocation(string title, string defaultName, string extension, string message, string path, out string output)
    {
        output = "";
        return false;
    }

    public void SaveSequence(string collectionId, string activationConditionId, string sequenceId, string path) { }
    public void SaveSequenceAsset(IPlotPointSequenceData sequenceData, string path) { }
    public void SaveFrameAsset(IPlotPointFrameData frameData, int frameIndex, string path) { }
    public void SaveAsset(object obj, string path) { }

    public void PromptToDeleteSequence(string sequenceId, string collectionId) { }
    public void DeleteSequence(string sequenceId, string collectionId) { }
    public void DeleteSequenceAsset(string sequenceId) { }
    public void DeleteSequenceFromCollection(string sequenceId, string collectionId) { }
    public void DeleteFrameAsset(string frameId) { }
    public void DeleteAsset(object obj) { }
    public void DeleteFolder(string path) { }

    public void UpdateSequenceCollection(string collectionId, string activationConditionId, string sequenceId) { }
    public void UpdateDatabasesWithCollection(string sequenceCollectionDataId) { }
    public void UpdateDatabaseWithCollection(SimplePlotPointDatabase oldDatabase, string sequenceCollectionDataId) { }
}
