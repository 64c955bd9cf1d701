namespace Lantern;

public sealed record WindowOptions : HostOptions
{
    public string Title { get; init; } = "";

    /// <summary>The sprite that stands for the program in the system's lists of windows.</summary>
    public string? Icon { get; init; }

    /// <summary>Whether to draw without the graphics card, even if there is one.</summary>
    public bool AvoidsGpu { get; init; }
}
