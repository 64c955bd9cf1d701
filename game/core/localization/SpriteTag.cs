namespace Localization;

/// <summary>Pictures inside texts.</summary>
public static class SpriteTag
{
    public static string HardCurrency { get; } = Of("Icon_HardCurrency");

    /// <summary>What a text says to show the picture of that name.</summary>
    public static string Of(string? spriteName) => $"<sprite=\"{spriteName}\" index=0>";
}
