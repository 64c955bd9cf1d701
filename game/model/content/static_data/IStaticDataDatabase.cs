namespace Veltrane;

/// <summary>All records of one content, loaded together.</summary>
public interface IStaticDataDatabase : IDataAsset
{
    void Load(IStaticDataManager staticDataManager);
}
