/*
 * Holds a stage's map and drone templates. Override takes the other map unconditionally, but the
 * other drone template only if it exists.
 */
namespace Veltrane;

public class StageVisualData : VisualRecord, IStageVisualData
{
    private string? _id = "";
    private Named<Template> _droneTemplate;
    private Named<Template> map;

    public override string id => _id ?? "";

    public Template? DroneTemplate => _droneTemplate;

    public Named<Template> Map => map;

    public static StageVisualData Create(KeyValuePair<string, string> row) => new() { _id = row.Value };

    public override void Override(IVisualData overrideVisuals)
    {
        var other = (StageVisualData)overrideVisuals;
        // The id moves over too; only a null one keeps ours.
        _id = other._id ?? _id;
        map = other.map;
        _droneTemplate = Prefer(other._droneTemplate, _droneTemplate);
    }
}
