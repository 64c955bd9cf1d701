/*
 * Holds static methods that CommandShell.RegisterCommands finds by their attribute and names after
 * the method, so CommandClear runs as CLEAR. The shell checks the number of words before a call,
 * and the methods answer through Terminal.Log. An error is only issued to the shell, and Terminal
 * logs it once the command has returned.
 */
using Core;

namespace Vuxo.DebugTerminal;

/// <summary>The commands that every terminal has.</summary>
public static class BuiltInCommands
{
    /// <summary>
    /// Pads the name on the right to 16 characters, so that the colons line up; a longer name isn't
    /// cut.
    /// </summary>
    private const string ListLine = "{0,-16}: {1}";

    [RegisterCommand(Help = "Clear the command console", MaxArgCount = 0)]
    private static void CommandClear(CommandArg[] args) => Terminal.Buffer.Clear();

    [RegisterCommand(Help = "Display help information about a command", MaxArgCount = 1)]
    private static void CommandHelp(CommandArg[] args)
    {
        if (args is [var asked])
        {
            // The keys of Commands are upper case, so the word must be too before it is looked up.
            Explain(asked.String.ToUpperInvariant());
            return;
        }
        foreach ((string name, CommandInfo command) in Terminal.Shell.Commands) Terminal.Log(ListLine, name, command.Help);
    }

    [RegisterCommand(Help = "Time the execution of a command", MinArgCount = 1)]
    private static void CommandTime(CommandArg[] args)
    {
        long start = Clock.Provider.GetTimestamp();
        // The words are joined and split again, so a variable that holds "print hi" runs as a
        // command with one argument. An error of the inner command stays in the shell and is
        // logged after the time.
        Terminal.Shell.RunCommand(string.Join(' ', args));
        Terminal.Log("Time: {0}ms", Clock.Provider.GetElapsedTime(start).TotalMilliseconds);
    }

    /// <summary>
    /// The text goes in as an argument and not as the format, so braces in it are printed as they
    /// are.
    /// </summary>
    [RegisterCommand(Help = "Output message")]
    private static void CommandPrint(CommandArg[] args) => Terminal.Log("{0}", string.Join(' ', args));

    [RegisterCommand(Help = "List all variables or set a variable value")]
    private static void CommandSet(CommandArg[] args)
    {
        // Without words it lists the variables. "set speed 10 20" stores "10 20" under SPEED, and
        // "set speed" stores an empty text.
        if (args is not [var variable, .. var words])
        {
            foreach ((string name, CommandArg value) in Terminal.Shell.Variables) Terminal.Log(ListLine, name, value);
            return;
        }
        // A "$x" that is set has been replaced by its value before it gets here. Only an unset one
        // arrives with its '$', which then becomes part of the stored name.
        if (variable.String.StartsWith('$')) Terminal.Log(TerminalLogType.Warning, "Warning: Variable name starts with '$', '${0}'.", variable);
        Terminal.Shell.SetVariable(variable.String, string.Join(' ', words));
    }

    [RegisterCommand(Help = "Remove localization", MaxArgCount = 0)]
    private static void CommandJustLocKeys(CommandArg[] args) => PexilLoader.Instance.RemoveTranslation().DoNotAwait();

    [RegisterCommand(Help = "No operation")]
    private static void CommandNoop(CommandArg[] args)
    {
    }

    [RegisterCommand(Help = "Quit running application", MaxArgCount = 0)]
    private static void CommandQuit(CommandArg[] args) => App.Quit();

    private static void Explain(string name)
    {
        // A missing command is an error, a missing help text is just a message. The format without
        // a hint ignores the second argument.
        if (!Terminal.Shell.Commands.TryGetValue(name, out CommandInfo command)) Terminal.Shell.IssueErrorMessage("Command {0} could not be found.", name);
        else if (command.Help is null) Terminal.Log("{0} does not provide any help documentation.", name);
        else Terminal.Log(command.Hint is null ? "{0}" : "{0}\nUsage: {1}", command.Help, command.Hint);
    }
}
