/*
 * Adds the template of a collector to a character's look.
 */
namespace Veltrane;

public class CollectorVisualData : CharacterVisualData, ICollectorVisualData
{
    private Named<Template> collectorTemplate;

    public Named<Template> CollectorTemplate => collectorTemplate;

    public override void Override(IVisualData overrideVisuals)
    {
        base.Override(overrideVisuals);
        // Taken over even when the event's record has none set.
        collectorTemplate = ((CollectorVisualData)overrideVisuals).collectorTemplate;
    }
}
