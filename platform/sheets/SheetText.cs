namespace Platform.Sheets;

/// <summary>The key of a phrase, with what fills its places. What is no key is shown as it stands; nothing is read as tags.</summary>
public readonly record struct SheetText(string? Phrase, params object[]? Arguments)
{
    public static implicit operator SheetText(string phrase) => new(phrase);
}
