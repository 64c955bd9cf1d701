/*
 * Holds an event's preview as an asset; SetData puts in the caller's own record, not a copy.
 */
namespace Veltrane;

public class EventPreviewVisualDataAsset : VisualDataAsset<EventPreviewVisualData>
{
    public static EventPreviewVisualDataAsset Create(IEnumerable<KeyValuePair<string, string>> rows) => new() { _visualData = EventPreviewVisualData.Create(rows) };

    public void SetData(EventPreviewVisualData visualData) => _visualData = visualData;
}
