/*
 * Describes a store of entity controllers, reached singly by instance id or together by static
 * data id.
 */
namespace Veltrane;

public interface IEntityCache
{
    int size { get; }

    IEntityController? GetEntity(string instanceId);

    IEntityController[] GetEntities();

    IEntityController[] GetEntitiesByDataId(string dataId);

    void AddEntity(IEntityController entity);

    void RemoveEntity(IEntityController entity);

    void Clear();
}
