using Localization;

namespace UI;

/// <summary>How the store writes prices and amounts.</summary>
public static class StoreText
{
    public static string HardPrice(double cost) => SpriteTag.HardCurrency + cost;

    public static string Times(double amount) => "x" + Translator.AbbreviateNumberShort(amount);

    /// <summary>The most that a crate can give.</summary>
    /// <param name="format">Places the words and the number.</param>
    public static string UpTo(double amount, string format = "<size=80%>{0}</size> {1}") =>
        string.Format(format, Translator.Phrase("generic_upto_label"), Translator.AbbreviateNumberShort(amount));
}
