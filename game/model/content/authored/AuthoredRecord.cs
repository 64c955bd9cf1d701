namespace Veltrane;

/// <summary>An authored asset and where it is written.</summary>
public readonly record struct AuthoredRecord(IDataAsset Asset, string File, int Line)
{
    public string Place => $"{File}({Line})";
}
