namespace Veltrane;

public interface IGuidReferenceableAsset
{
    /// <summary>The id of the asset's record.</summary>
    string id { get; }
}

public interface IGuidReferenceableAsset<out TData> : IGuidReferenceableAsset
{
    TData Data { get; }
}
