namespace Veltrane;

public class ContentSavedData
{
    /// <summary>The content's starting currencies have been granted.</summary>
    public bool hasStarted;

    /// <summary>Milliseconds since 1970 of the last activity, from which the time away is caught up; 0 = none yet.</summary>
    public long timeModified;

    /// <summary>Null until the first ascension.</summary>
    public string? currentStageId;
    public ContentInfo contentInfo = new();
}
