namespace Platform.Sheets;

/// <summary>What a stand-in shows. The player can always close it without a choice.</summary>
public sealed record Sheet(SheetText Title, SheetText Text)
{
    /// <summary>Who speaks, as a window's bar would say: a service, or a page's address.</summary>
    public SheetText Source { get; init; }

    /// <summary>The name of one of the game's drawings.</summary>
    public string? Picture { get; init; }

    /// <summary>Shown as in a cinema.</summary>
    public bool IsFilm { get; init; }

    public IReadOnlyList<SheetText> Choices { get; init; } = [];

    /// <summary>With a hint there is a line to type in; Enter then takes the first choice.</summary>
    public SheetText? InputHint { get; init; }

    /// <summary>The choices wait for so long. A sheet without any answers by itself then.</summary>
    public TimeSpan Countdown { get; init; }

    /// <summary>Asked in every frame while the sheet is open, on the main thread. What it gives takes the text's place; null leaves it.</summary>
    public Func<SheetText?>? NewText { get; init; }
}
