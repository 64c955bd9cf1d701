/*
 * Holds the cooler template that belongs to a reward. Override takes the other record's template
 * only if that one exists, and leaves both ids as they are.
 */
namespace Veltrane;

public class RewardVisualData : VisualRecord, IRewardVisualData
{
    private string _id = "";
    private string? _contentId;
    private Named<Template> _coolerTemplate;

    public override string id => _id;

    public string? contentId => _contentId;

    public Template? coolerTemplate => _coolerTemplate;

    public override void Override(IVisualData overrideVisuals) =>
        _coolerTemplate = Prefer(((RewardVisualData)overrideVisuals)._coolerTemplate, _coolerTemplate);
}

public interface IRewardVisualData
{
    Template? coolerTemplate { get; }
}
