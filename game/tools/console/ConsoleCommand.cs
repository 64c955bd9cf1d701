namespace MobileConsole;

/// <param name="args">The words after the command's name.</param>
public delegate void ConsoleCommandCallback(string[] args);

public readonly record struct ConsoleCommandInfo(string Name, string Description, string Usage);

/// <summary>Something that can be typed into the console.</summary>
public readonly record struct ConsoleCommand(string Name, string Description, string Usage, ConsoleCommandCallback Callback)
{
    public string Description { get; } = string.IsNullOrWhiteSpace(Description) ? "No description provided" : Description;

    public string Usage { get; } = string.IsNullOrWhiteSpace(Usage) ? "No usage information provided" : Usage;
}
