/*
 * Loads the common kinds first, which also stores the manager, and then the main game's content
 * records.
 */
namespace Veltrane;

/// <summary>The main game's data.</summary>
public class MainEntitiesDatabase : EntitiesDatabase
{
    private IGuidReferenceableAsset<IContentData>?[]? _contentData;

    public override void Load(IStaticDataManager staticDataManager)
    {
        base.Load(staticDataManager);
        AddStaticData(_contentData);
    }
}
