using Platform.Sheets;

namespace Platform;

/// <summary>What all stand-ins have in common. One run of the program has one.</summary>
public sealed class Surroundings
{
    public required TimeProvider Time { get; init; }

    /// <summary>Where they keep their state. One program at a time may use it.</summary>
    public required string DataFolder { get; init; }

    /// <summary>Where their own answers are authored.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content/server");

    /// <summary>Where they show what a phone would show in another program's window.</summary>
    public required ISheet Sheet { get; init; }

    /// <summary>Hears of mistakes that no caller would, such as damaged files.</summary>
    public required Action<string> Report { get; init; }

    /// <summary>Makes ids that nothing else has, for the use that is named, on any thread.</summary>
    public required Func<string, Guid> NewId { get; init; }

    /// <summary>Gives the code of the language in which the player reads.</summary>
    public Func<string> Language { get; init; } = () => "EN";

    /// <summary>Whether the developers' tools are on.</summary>
    public bool IsDevelopment { get; init; }

    /// <summary>Puts every one of them out of reach.</summary>
    public bool IsOffline { get; set; }
}
