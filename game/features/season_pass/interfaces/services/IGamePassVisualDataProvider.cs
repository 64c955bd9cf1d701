namespace Features.GamePass;

public interface IGamePassVisualDataProvider
{
    /// <summary>Null before the first pass.</summary>
    GamePassTheming? Theming { get; }

    /// <summary>Builds the theme of the template. A picture that can't be had is left out.</summary>
    Task InitializeThemeAsync(IGamePassDataObject gamePassData);
}
