namespace Veltrane;

/// <summary>An authored record with what it needs at load, able to add itself to the static data.</summary>
public interface IStaticDataAsset : IDataAsset
{
    void Load(IStaticDataManager staticDataManager);
}
