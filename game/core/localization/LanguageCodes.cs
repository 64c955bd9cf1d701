namespace Localization;

/// <summary>The codes by which the translation document calls the languages that a device can have.</summary>
internal static class LanguageCodes
{
    private const string All = """
        Afrikaans AF, Arabic AR, Basque EU, Belarusian BY, Bulgarian BG, Catalan CA, Chinese ZH, Czech CS, Danish DA, Dutch NL,
        English EN, Estonian ET, Faroese FO, Finnish FI, French FR, German DE, Greek EL, Hebrew IW, Hungarian HU, Icelandic IS,
        Indonesian IN, Italian IT, Japanese JA, Korean KO, Latvian LV, Lithuanian LT, Norwegian NO, Polish PL, Portuguese PT,
        Romanian RO, Russian RU, Serbo-Croatian SH, Slovak SK, Slovenian SL, Spanish ES, Swedish SV, Thai TH, Turkish TR,
        Ukrainian UK, Vietnamese VI
        """;

    private static readonly Dictionary<string, string> _codes = All.Split(',', StringSplitOptions.TrimEntries)
        .Select(language => language.Split(' ')).ToDictionary(language => language[0], language => language[1]);

    /// <summary>English for all others, Hindi and the two scripts of Chinese among them.</summary>
    public static string Of(string language) => _codes.GetValueOrDefault(language, "EN");
}
