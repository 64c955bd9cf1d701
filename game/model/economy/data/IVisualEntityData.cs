namespace Veltrane;

public interface IVisualEntityData<out TVisuals> where TVisuals : class
{
    /// <summary>The attached visual record, or null while there is none.</summary>
    TVisuals? GetVisuals();

    T? GetVisuals<T>() where T : class;

    void SetVisuals(IVisualData? visualData);
}
