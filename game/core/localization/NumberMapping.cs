using Veltrane;

namespace Localization;

/// <summary>The names of large numbers.</summary>
public class NumberMapping : IDataAsset
{
    public List<NumberMap> numbers = [];
}

public class NumberMap
{
    /// <summary>3 for thousands, 6 for millions.</summary>
    public double exponent;

    [Phrase]
    public string longValue = "", shortValue = "";

    public string ShortValue => Translator.Phrase(shortValue);
}
