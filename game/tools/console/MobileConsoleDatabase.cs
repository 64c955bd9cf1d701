namespace MobileConsole;

/// <summary>The console's commands by name, in any case. A later one replaces an earlier one of its name.</summary>
public static class MobileConsoleDatabase
{
    public static IEnumerable<ConsoleCommand> Commands => Database.Values.OrderBy(command => command.Name);

    private static Dictionary<string, ConsoleCommand> Database => ProcessState.Of<State>().Database;

    public static void RegisterCommand(ConsoleCommandInfo info, ConsoleCommandCallback callback) =>
        RegisterCommand(info.Name, info.Description, info.Usage, callback);

    public static void RegisterCommand(string name, ConsoleCommandCallback callback, string description = "", string usage = "") =>
        RegisterCommand(name, description, usage, callback);

    public static void RegisterCommand(string name, string description, string usage, ConsoleCommandCallback callback) =>
        Database[name] = new ConsoleCommand(name, description, usage, callback);

    public static bool HasCommand(string name) => Database.ContainsKey(name);

    /// <exception cref="NoSuchCommandException">None has this name.</exception>
    public static ConsoleCommand GetCommand(string name) =>
        Database.TryGetValue(name, out ConsoleCommand command) ? command : throw new NoSuchCommandException(name);

    public static void ExecuteCommand(string name, string[] args) => GetCommand(name).Callback(args);

    private sealed class State
    {
        public readonly Dictionary<string, ConsoleCommand> Database = new(StringComparer.OrdinalIgnoreCase);
    }
}
