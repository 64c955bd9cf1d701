/*
 * Describes an event as a content with an ordered list of milestone ids on top of the stages and
 * starting currencies that the base class takes. The ids are only references; the milestones
 * themselves reach EventContent through its parameters.
 */
namespace Veltrane;

public class EventContentData : ContentData, IEventContentData
{
    [GuidReference(typeof(IMilestoneData))]
    private string[] _milestoneDataIds = [];
    private EventContentExtendedData _eventContentExtendedData = new();

    public EventContentData()
    {
    }

    public EventContentData(string id, string[] stageIds, CurrencyAmount[] startingCurrencyAmounts, string[] milestoneDataIds)
        : base(id, stageIds, startingCurrencyAmounts)
    {
        _milestoneDataIds = milestoneDataIds;
    }

    public EventContentData(
        string id, string[] stageIds, CurrencyAmount[] startingCurrencyAmounts, string[] milestoneDataIds,
        ContentExtendedData contentExtendedData)
        : base(id, stageIds, startingCurrencyAmounts, contentExtendedData)
    {
        _milestoneDataIds = milestoneDataIds;
    }

    public EventContentExtendedData eventContentExtendedData => _eventContentExtendedData;

    public string[] milestoneDataIds => _milestoneDataIds;

    /// <summary>
    /// The save comes from the player's single event save and doesn't depend on this id. Once
    /// ClearEventSaveDataAction has replaced that save, the next call returns the data of the new
    /// one.
    /// </summary>
    public override ContentSavedData LoadSave() => PlayerSaveState.Instance.Root.EventSave.ContentSavedData;
}
