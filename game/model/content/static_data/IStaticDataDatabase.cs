namespace Veltrane;

/// <summary>All records of one content, loaded together.</summary>
public interface IStaticDataDatabase
{
    void Load(IStaticDataManager staticDataManager);
}
