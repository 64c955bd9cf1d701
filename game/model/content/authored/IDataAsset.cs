namespace Veltrane;

/// <summary>What designers write under content/data. The class is found by the `kind` that stands there.</summary>
public interface IDataAsset;
