namespace Veltrane;

public interface IVisualDataAsset<out TVisuals> : IDataAsset
{
    TVisuals VisualData { get; }

    /// <summary>An asset with a record of its own.</summary>
    IVisualDataAsset<TVisuals> Clone();
}
