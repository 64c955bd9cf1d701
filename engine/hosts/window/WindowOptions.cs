namespace Lantern;

public sealed record WindowOptions : HostOptions
{
    public string Title { get; init; } = "";

    /// <summary>The sprite that stands for the program in the system's lists of windows.</summary>
    public string? Icon { get; init; }
}
