namespace Veltrane;

/// <summary>One of possibly several instances of the same static record.</summary>
public interface IEntityController
{
    string staticDataId { get; }

    string instanceId { get; }

    /// <summary>Takes itself out of the cache.</summary>
    void Cleanup(IEntityCache entityCache);
}
