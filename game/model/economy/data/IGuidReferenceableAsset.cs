namespace Veltrane;

public interface IGuidReferenceableAsset : IStaticDataAsset
{
    /// <summary>The id of the asset's record.</summary>
    string id { get; }
}

/// <summary>An asset of one kind of record; <typeparamref name="TData"/> also says which list of a database it belongs to.</summary>
public interface IGuidReferenceableAsset<TData> : IGuidReferenceableAsset
{
    TData Data { get; }
}
