/*
 * Collects commands by reflection and runs typed lines against them. A line is split into words,
 * variables are put in, and the command is looked up and its argument count checked before its
 * Proc is called. The public members share the Commands and Variables dictionaries and one error
 * message, which a caller such as Terminal must read after each call, since the next error
 * overwrites it.
 */
using System.Reflection;

namespace Vuxo.DebugTerminal;

public readonly record struct CommandInfo(Action<CommandArg[]> Proc, int MinArgCount, int MaxArgCount, string? Help, string? Hint)
{
    public const int NoLimit = -1;
}

/// <summary>Runs the terminal's lines. Names of commands and variables are kept in upper case; errors are held, not thrown.</summary>
public class CommandShell
{
    private const BindingFlags StaticMethods = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Null when the last line went well.</summary>
    public string? IssuedErrorMessage { get; private set; }

    /// <summary>
    /// The dictionary itself tells upper from lower case, so a key that is added without AddCommand
    /// must already be upper case to be found.
    /// </summary>
    public Dictionary<string, CommandInfo> Commands { get; } = [];

    public Dictionary<string, CommandArg> Variables { get; } = [];

    /// <summary>Finds the commands in all of the game's code.</summary>
    public void RegisterCommands() => RegisterCommands(typeof(CommandShell).Assembly.GetTypes());

    public void RegisterCommands(IEnumerable<Type> types)
    {
        // Methods whose parameters don't fit wait here until all types were read, because their
        // front may turn up later than they do.
        var needingFront = new Dictionary<string, RegisterCommandAttribute>();
        foreach (MethodInfo method in types.SelectMany(type => type.GetMethods(StaticMethods)))
        {
            if (MarkerOf(method) is not { } marker) continue;
            // "FrontCommandAdd" and "CommandAdd" both become ADD, which is how a front and its
            // method find each other. A name given in the attribute is only put in upper case.
            string name = (marker.Name ?? Without(Without(method.Name, "FRONT"), "COMMAND")).ToUpperInvariant();
            // Only a method with a single CommandArg[] parameter can become the delegate;
            // CreateDelegate also needs it to return nothing.
            if (method.GetParameters() is [var only] && only.ParameterType == typeof(CommandArg[]))
                AddCommand(name, method.CreateDelegate<Action<CommandArg[]>>(), marker.MinArgCount, marker.MaxArgCount, marker.Help, marker.Hint);
            else
                needingFront[name] = marker;
        }
        foreach ((string name, RegisterCommandAttribute marker) in needingFront)
        {
            // Only help and hint are taken from the method behind the front. The argument limits
            // stay those of the front, which are 0 and NoLimit if it has no attribute.
            if (Commands.TryGetValue(name, out CommandInfo front)) Commands[name] = front with { Help = marker.Help, Hint = marker.Hint };
            else IssueErrorMessage("{0} is missing a front command.", name);
        }
    }

    /// <summary>Runs a line of words; "$name" stands for a variable.</summary>
    public void RunCommand(string line)
    {
        // Cleared before each line, so that an earlier error isn't reported again. The overload
        // for a name and arguments doesn't clear it.
        IssuedErrorMessage = null;
        // Variables are put in after the split, so a value with spaces stays one argument. The
        // first word is replaced too, so a variable can name the command; a blank line runs
        // nothing.
        CommandArg[] words = [.. line.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Substitute)];
        if (words is [var name, .. var arguments]) RunCommand(name.String, arguments);
    }

    public void RunCommand(string name, CommandArg[] arguments)
    {
        name = name.ToUpperInvariant();
        if (!Commands.TryGetValue(name, out CommandInfo command)) IssueErrorMessage("Command {0} could not be found", name);
        else if (arguments.Length < command.MinArgCount) RefuseCount(name, command, "at least", command.MinArgCount);
        else if (command.MaxArgCount != CommandInfo.NoLimit && arguments.Length > command.MaxArgCount) RefuseCount(name, command, "at most", command.MaxArgCount);
        else command.Proc(arguments);
    }

    public void AddCommand(string name, CommandInfo info)
    {
        name = name.ToUpperInvariant();
        // The first command of a name is kept, and a later one is dropped with an error.
        if (!Commands.TryAdd(name, info)) IssueErrorMessage("Command {0} is already defined.", name);
    }

    public void AddCommand(string name, Action<CommandArg[]> proc, int min = 0, int max = CommandInfo.NoLimit, string? help = null, string? hint = null) =>
        AddCommand(name, new CommandInfo(proc, min, max, help, hint));

    public void SetVariable(string name, string value) => Variables[name.ToUpperInvariant()] = new CommandArg(value);

    /// <summary>Empty for a name that isn't set.</summary>
    public CommandArg GetVariable(string name) => Variables.GetValueOrDefault(name.ToUpperInvariant(), new CommandArg(""));

    public void IssueErrorMessage(string format, params object[] args) => IssuedErrorMessage = string.Format(format, args);

    /// <summary>
    /// The attribute comes first. A method named FrontCommand… counts as marked without one and
    /// gets the default limits.
    /// </summary>
    private static RegisterCommandAttribute? MarkerOf(MethodInfo method) =>
        method.GetCustomAttribute<RegisterCommandAttribute>()
        ?? (method.Name.StartsWith("FRONTCOMMAND", StringComparison.OrdinalIgnoreCase) ? new RegisterCommandAttribute() : null);

    /// <summary>
    /// Takes out the first occurrence wherever it stands, in any letter case, and gives back a name
    /// without the word unchanged.
    /// </summary>
    private static string Without(string name, string word) =>
        name.IndexOf(word, StringComparison.OrdinalIgnoreCase) is >= 0 and var at ? name.Remove(at, word.Length) : name;

    /// <summary>
    /// Only a whole word is replaced, and an unknown "$name" stays as it was typed.
    /// </summary>
    private CommandArg Substitute(string word) =>
        word.StartsWith('$') && Variables.TryGetValue(word[1..].ToUpperInvariant(), out CommandArg value) ? value : new CommandArg(word);

    private void RefuseCount(string name, CommandInfo command, string bound, int limit)
    {
        // Equal limits read as "exactly": CONFIG takes 2 and 2, so one word gives "CONFIG requires
        // exactly 2 arguments" and its usage, while HELP with two gives "at most 1 argument".
        IssueErrorMessage("{0} requires {1} {2} argument{3}", name, command.MinArgCount == command.MaxArgCount ? "exactly" : bound, limit, limit == 1 ? "" : "s");
        if (command.Hint is not null) IssuedErrorMessage += $"\n    -> Usage: {command.Hint}";
    }
}
