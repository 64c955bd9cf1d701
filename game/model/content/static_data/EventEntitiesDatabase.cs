/*
 * Adds content and milestone records to the common kinds; the base Load goes first, since it
 * stores the manager that AddStaticData uses.
 */
namespace Veltrane;

/// <summary>A timed event's data.</summary>
public class EventEntitiesDatabase : EntitiesDatabase
{
    private IGuidReferenceableAsset<IContentData>?[]? _contentData;
    private IGuidReferenceableAsset<IMilestoneData>?[]? _milestoneData;

    public override void Load(IStaticDataManager staticDataManager)
    {
        base.Load(staticDataManager);
        AddStaticData(_contentData);
        AddStaticData(_milestoneData);
    }
}
