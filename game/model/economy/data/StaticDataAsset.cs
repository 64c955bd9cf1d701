namespace Veltrane;

/// <summary>
/// Base of the designer assets that hold one record. An asset whose record has visuals adds its slot and
/// attaches them in <see cref="Load"/>.
/// </summary>
/// <typeparam name="TRecord">The record's class, under which it is filed.</typeparam>
/// <typeparam name="TData">The interface by which others know such records.</typeparam>
public abstract class StaticDataAsset<TRecord, TData> : IGuidReferenceableAsset<TData>
    where TRecord : class, TData, IStaticData, new()
{
    [Inline]
    protected TRecord _data = new();

    public string id => _data.id;

    public TData Data => _data;

    public virtual void Load(IStaticDataManager staticDataManager) => staticDataManager.AddData(_data);
}
