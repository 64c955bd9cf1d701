using System.Globalization;
using System.Text.RegularExpressions;

namespace Localization;

// Numbers as players read them: 12.34K, 1.23M, 1AA. Exponents count thousands, but names are kept by decimal exponent.
public static partial class Translator
{
    /// <summary>Each stands for a thousand times the one before.</summary>
    private const string Suffixes = "KMBT";

    private const int AsciiOffset = 'a';
    private const int LetterCount = 26;

    /// <summary>From here on numbers are abbreviated.</summary>
    private const double LeastAbbreviated = 10_000;

    private const double LogOfThousand = 6.907755278982137;

    /// <summary>Takes the names of large numbers. Their phrases must be there already.</summary>
    public static void AddNumbers(NumberMapping numberMap)
    {
        foreach (NumberMap number in numberMap.numbers)
        {
            Current.NumbersLong[number.exponent] = Phrase(number.longValue);
            Current.NumbersShort[number.exponent] = Phrase(number.shortValue);
        }
    }

    /// <summary>The number as it is read at a glance, rounded down.</summary>
    /// <param name="numberNameSize">The size of the name against that of the digits, in percent.</param>
    public static string AbbreviateNumberShort(double number, int numberNameSize = 100) =>
        FormatDouble(number, 0, 2, numberNameSize, roundDown: true, abbreviate: true);

    /// <summary>The same, with a whole number where it is all but one.</summary>
    public static string AbbreviateNumberShortClean(double number) =>
        FormatDouble(number, 0, 2, roundDown: true, abbreviate: true, cleanRound: true);

    /// <summary>The number with its name in full, on a line of its own on request.</summary>
    public static string AbbreviateNumber(double number, int numberNameSize = 100, bool splitLines = false) =>
        FormatDouble(number, 0, 2, numberNameSize, roundDown: true, splitLines: splitLines);

    public static string FormatDouble(
        double input, int minDecimals, int maxDecimals, int numberNameSize = 100, bool roundDown = false, bool abbreviate = false,
        bool splitLines = false, bool cleanRound = false)
    {
        (string number, string suffix) = FormatDoubleRaw(input, minDecimals, maxDecimals, numberNameSize, roundDown, abbreviate, splitLines);
        if (cleanRound && number.Contains(".01"))
            (number, suffix) = FormatDoubleRaw(input, 0, 0, numberNameSize, roundDown: true, abbreviate, splitLines);
        else if (cleanRound && number.Contains(".99"))
            (number, suffix) = FormatDoubleRaw(input, 0, 0, numberNameSize, roundDown: false, abbreviate, splitLines);
        return Punctuate(number) + suffix;
    }

    /// <summary>The digits, with a point whatever the language, and the name apart.</summary>
    public static (string Number, string Suffix) FormatDoubleRaw(
        double input, int minDecimals, int maxDecimals, int numberNameSize = 100, bool roundDown = false, bool abbreviate = false,
        bool splitLines = false)
    {
        if (maxDecimals < minDecimals)
            throw new NumberFormatterException($"Failed to format double, maxDecimals {maxDecimals} is lower than minDecimals {minDecimals}");
        string format = GetFormat(minDecimals, maxDecimals);
        if (input < LeastAbbreviated || !double.IsFinite(input)) return (Write(format, input), "");

        int exponent = (int)Math.Floor(Math.Log(input) / LogOfThousand);
        double factor = Math.Pow(10, maxDecimals);
        double scaled = input / Math.Pow(1000, exponent) * factor;
        // A round number such as 2,300,000 lies a hair beside itself, and would read 2.29M.
        double value = (roundDown ? Math.Floor(scaled * (1 + 1e-14)) : Math.Ceiling(scaled * (1 - 1e-14))) / factor;

        string suffix = abbreviate ? GetSuffixShort(exponent) : GetSuffixLong(exponent);
        if (numberNameSize != 100) suffix = $"<size={numberNameSize}%> {suffix}</size>";
        if (splitLines) suffix = "\n" + suffix;
        return (Write(format, value), suffix);
    }

    /// <summary>Cuts the number to so many digits.</summary>
    public static string FormatDoubleWithDigits(double input, int digits, int numberNameSize = 100, bool roundDown = false, bool abbreviate = false)
    {
        if (input < Math.Pow(10, digits + 1)) return input.ToString("F0", CultureInfo.InvariantCulture);
        (string number, string suffix) = FormatDoubleRaw(input, 1, digits, numberNameSize, roundDown, abbreviate);
        int length = number.IndexOf('.') < digits ? digits + 1 : digits;
        return Punctuate(number.Length > length ? number[..length] : number) + suffix;
    }

    public static string GetFormat(int minDecimals, int maxDecimals) =>
        "{0:0." + new string('0', minDecimals) + new string('#', maxDecimals - minDecimals) + "}";

    public static string GetSuffixLong(int exponent) => GetSuffix(Current.NumbersLong, exponent);

    public static string GetSuffixShort(int exponent) => GetSuffix(Current.NumbersShort, exponent);

    /// <summary>Gives a number written with a point the decimal sign of the player's language.</summary>
    public static string Punctuate(string number) => number.Replace('.', PhraseOr("number_point", ".")[0]);

    /// <summary>Letters for a decimal exponent beyond the named ones: AA, AB … AZ, BA …</summary>
    public static string GenerateSuffix(int exponent)
    {
        int unnamed = exponent - 3 * Current.NumbersLong.Count;
        int index = (unnamed - 3) / 3;
        double letters = unnamed is >= 1 and <= 5 ? 1 : Math.Log(index, LetterCount) + 1;
        if (!(letters >= 1 && double.IsFinite(letters))) return "";
        string suffix = "";
        for (int i = 0; i < (int)letters; i++, index /= LetterCount) suffix = (char)('A' + index % LetterCount) + suffix;
        return suffix.Length == 1 ? "A" + suffix : suffix;
    }

    /// <summary>Reads a number as designers write it, such as 12.5K or 2aa.</summary>
    public static double Parse(string input)
    {
        Match match = NumberWithSuffix().Match(input);
        double value = ParseDouble(input, match.Success ? match.Groups[1].Value : input);
        if (!match.Success) return value;
        string suffix = match.Groups[2].Value;
        int power = suffix switch
        {
            [var only] => Suffixes.IndexOf(only) + 1,
            [>= 'a' and <= 'z' and var first, >= 'a' and <= 'z' and var second] =>
                Suffixes.Length + 1 + (first - AsciiOffset) * LetterCount + second - AsciiOffset,
            _ => 0,
        };
        return power > 0 ? value * Math.Pow(1000, power)
            : throw new NumberFormatterException($"Failed to parse string \"{input}\", suffix value is invalid");
    }

    public static bool TryParse(string input, out double output)
    {
        try
        {
            output = Parse(input);
            return true;
        }
        catch (Exception)
        {
            Debug.LogError($"Could not parse number ({input})");
            output = 0;
            return false;
        }
    }

    private static string Write(string format, double value) => string.Format(CultureInfo.InvariantCulture, format, value);

    private static string GetSuffix(Dictionary<double, string> names, int exponent) =>
        names.TryGetValue(exponent * 3.0, out string? name) ? name : GenerateSuffix(exponent * 3);

    private static double ParseDouble(string input, string digits) =>
        double.TryParse(digits, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out double value) ? value
        : throw new NumberFormatterException($"Failed to parse string \"{input}\", numeric value could not be parsed");

    [GeneratedRegex("^([0-9,.]+)([a-zA-Z]+)$")]
    private static partial Regex NumberWithSuffix();
}
