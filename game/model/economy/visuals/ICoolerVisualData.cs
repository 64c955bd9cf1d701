namespace Veltrane;

public interface ICoolerVisualData
{
    /// <summary>The crate as it is opened.</summary>
    Template? CoolerController { get; }

    Sprite? ImageSmall { get; }

    Sprite? ImageLargeClosed { get; }

    Sprite? ImageLargeOpen { get; }

    CoolerStoreTheme StoreTheme { get; }
}
