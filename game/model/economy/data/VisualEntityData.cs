using System.Text.Json.Serialization;

namespace Veltrane;

/// <summary>Base of static records that carry one visual record, attached when their asset loads.</summary>
public abstract class VisualEntityData<TVisuals> : IVisualEntityData<TVisuals> where TVisuals : class
{
    [JsonIgnore]
    private IVisualData? _visualData;

    public virtual TVisuals? GetVisuals() => (TVisuals?)_visualData;

    public virtual T? GetVisuals<T>() where T : class => (T?)_visualData;

    public virtual void SetVisuals(IVisualData? visualData) => _visualData = visualData;
}
