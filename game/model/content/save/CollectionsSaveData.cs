namespace Veltrane;

public class CollectionsSaveData
{
    /// <summary>By the id of the collected currency.</summary>
    public Dictionary<string, CollectionItemData> CollectionData = [];
    public bool HasSeenCollectionsIntro;
}
