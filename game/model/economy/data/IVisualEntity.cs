namespace Veltrane;

/// <summary>A running thing of the model that can tell how it looks.</summary>
public interface IVisualEntity<out TVisuals> where TVisuals : class
{
    TVisuals? GetVisuals();

    T? GetVisuals<T>() where T : class;
}
