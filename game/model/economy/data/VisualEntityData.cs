using System.Text.Json.Serialization;

namespace Veltrane;

/// <summary>Base of static records that carry one visual record, attached when their asset loads.</summary>
public abstract class VisualEntityData<TVisuals> : IVisualEntityData<TVisuals> where TVisuals : class
{
    [JsonIgnore]
    private IVisualData? _visualData;

    public TVisuals? GetVisuals() => (TVisuals?)_visualData;

    public T? GetVisuals<T>() where T : class => (T?)_visualData;

    public void SetVisuals(IVisualData? visualData) => _visualData = visualData;
}
