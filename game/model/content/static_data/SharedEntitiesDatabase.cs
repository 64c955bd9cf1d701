/*
 * Loads the common kinds and then the shared content and event settings; the base call goes first
 * because AddStaticData needs the manager it stores.
 */
namespace Veltrane;

/// <summary>What the main game and the events share.</summary>
public class SharedEntitiesDatabase : EntitiesDatabase
{
    private IGuidReferenceableAsset<ISharedContentData>?[]? _sharedContentData;
    private IGuidReferenceableAsset<IEventSettingsData>?[]? _eventSettingsData;

    public override void Load(IStaticDataManager staticDataManager)
    {
        base.Load(staticDataManager);
        AddStaticData(_sharedContentData);
        AddStaticData(_eventSettingsData);
    }
}
