/*
 * Types into the debug terminal as a developer would, covering answers, history and completion,
 * and then tests the registration of commands on a shell of its own without a game. The first test
 * is one long conversation, whose later lines depend on the earlier ones.
 */
using Vuxo.DebugTerminal;

namespace Tests.Tools;

public class TerminalTests
{
    [Fact]
    public void Lines_are_run_completed_and_remembered()
    {
        using var game = new WholeGame(development: true);
        GameHost host = game.Host;
        Terminal terminal = SceneObject.FindAny<Terminal>()!;
        host.PressKey(Key.Backquote);
        host.Run(0.5);
        (string Line, string Answer)[] talk =
        [
            ("help a b", "Error: HELP requires at most 1 argument"), ("time", "Error: TIME requires at least 1 argument"),
            ("clear all", "Error: CLEAR requires exactly 0 arguments"), ("dance", "Error: Command DANCE could not be found"),
            ("help noop", "No operation"), ("set duck quack  {0}", "set duck quack  {0}"), ("print $Duck $goose", "quack {0} $goose"), ("time noop", "Time: 0ms"),
        ];
        // The order matters: print needs the variable from the set before it. Variables ignore
        // case, an unknown one stays as typed, two spaces between words become one, and braces
        // must survive without being taken for a format.
        foreach ((string line, string answer) in talk)
        {
            host.Type(line);
            host.PressKey(Key.Enter);
            Assert.Equal(answer, Terminal.Buffer.Logs[^1].message);
        }
        host.Picture("tools_terminal");

        (Key Key, string Line)[] walk = [(Key.Up, "time noop"), (Key.Up, "print $Duck $goose"), (Key.Down, "time noop"), (Key.Down, ""), (Key.Down, "")];
        // Down past the newest line gives an empty one, and stays there.
        foreach ((Key key, string line) in walk)
        {
            host.PressKey(key);
            Assert.Equal(line, game.Text("Typed"));
        }
        // Completion replaces just the last word, whatever its case.
        host.Type("help PR");
        host.PressKey(Key.Tab);
        Assert.Equal("help print", game.Text("Typed"));

        host.PressKey(Key.Escape);
        host.Run(0.5);
        Assert.True(terminal.IsClosed);
        Assert.False(game.Sees("TerminalInput"));
    }

    [Fact]
    public void A_command_with_parameters_of_its_own_needs_a_front_end()
    {
        var shell = new CommandShell();
        shell.RegisterCommands([typeof(Sums)]);
        Assert.Equal("HALVE is missing a front command.", shell.IssuedErrorMessage);
        Assert.Equal(("ADD", "Adds"), shell.Commands.Select(command => (command.Key, command.Value.Help)).Single());
    }

    private static class Sums
    {
        [RegisterCommand(Help = "Adds")]
        public static int CommandAdd(int a, int b) => a + b;

        /// <summary>
        /// Carries no attribute, so the shell has to find it by its name, which must match
        /// CommandAdd. It turns the typed arguments into numbers.
        /// </summary>
        public static void FrontCommandAdd(CommandArg[] args) => CommandAdd(args[0].Int, args[1].Int);

        /// <summary>
        /// Has no front command, so it is reported and left out, while ADD is still registered.
        /// </summary>
        [RegisterCommand]
        public static int CommandHalve(int a) => a / 2;
    }
}
