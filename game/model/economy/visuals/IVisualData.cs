namespace Veltrane;

/// <summary>How one entity looks, apart from its rules.</summary>
public interface IVisualData
{
    string id { get; }

    /// <summary>Takes over what an event's record of the same slot sets.</summary>
    void Override(IVisualData overrideVisuals);
}
