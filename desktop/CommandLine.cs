namespace Desktop;

/// <summary>What the program was told when it was started.</summary>
public sealed record CommandLine
{
    public const string Usage = """
        Brindlewick: bring a small lakeside town back to life, one day at a time.

          --data DIR     keep the player's progress and settings in this folder
          --link ADDRESS open the game by one of its links
          --dev          turn on the developers' tools and show the whole log
          --scene NAME   with --dev: begin with this scene
          --bot          with --dev and --data: the test bot plays in that folder, now and at every later start
          --help         show this text
        """;

    public bool WantsHelp { get; private init; }
    public bool IsDevelopment { get; private init; }
    public bool StartsBot { get; private init; }
    public string? Scene { get; private init; }
    public Uri? Link { get; private init; }

    /// <summary>By default where the system keeps such things: $XDG_DATA_HOME or ~/.local/share on Linux.</summary>
    public string DataFolder { get; private init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "brindlewick");

    public static bool TryRead(string[] args, out CommandLine options, out string? problem)
    {
        options = new CommandLine();
        problem = null;
        for (int i = 0; i < args.Length && problem == null; i++)
        {
            switch (args[i])
            {
                case "--help" or "-h":
                    options = options with { WantsHelp = true };
                    break;
                case "--dev":
                    options = options with { IsDevelopment = true };
                    break;
                case "--bot":
                    options = options with { StartsBot = true };
                    break;
                case "--data" when i + 1 < args.Length && !string.IsNullOrWhiteSpace(args[i + 1]):
                    options = options with { DataFolder = Path.GetFullPath(args[++i]) };
                    break;
                case "--scene" when i + 1 < args.Length:
                    options = options with { Scene = args[++i] };
                    break;
                case "--link" when i + 1 < args.Length:
                    if (Uri.TryCreate(args[++i], UriKind.Absolute, out Uri? link)) options = options with { Link = link };
                    else problem = $"{args[i]} is no address.";
                    break;
                case "--data" or "--scene" or "--link":
                    problem = $"{args[i]} needs a value.";
                    break;
                default:
                    problem = $"There is no option {args[i]}.";
                    break;
            }
        }
        if (problem == null && options is { Scene: not null, IsDevelopment: false })
            problem = "--scene goes with --dev.";
        // In the player's own folder the bot would take over for good.
        if (problem == null && options.StartsBot && (!options.IsDevelopment || options.DataFolder == new CommandLine().DataFolder))
            problem = "--bot goes with --dev and a --data folder of its own.";
        return problem == null;
    }
}
