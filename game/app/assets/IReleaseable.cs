namespace Services.AssetBundles;

public interface IReleaseable
{
    /// <summary>Gives back what it holds; whoever waits for it is told that it was cancelled. It can be used again afterwards.</summary>
    void Release();
}
