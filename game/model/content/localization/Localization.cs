namespace Veltrane;

public interface ILocalization
{
    ILocalizationData localizationData { get; }
}

/// <summary>Wraps a localization record, of which no database has any.</summary>
public class Localization(ILocalizationData localizationData) : ILocalization
{
    public ILocalizationData localizationData { get; } = localizationData;
}
