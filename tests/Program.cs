/*
 * Picks a tool by the first argument, hands it the remaining ones, and turns its result into the
 * exit code.
 */
using Tests.Server;
using Tests.Tools;
using Tests.Tools.Play;
using Tests.Tools.Playthrough;

namespace Tests;

/// <summary>What the tests' assembly does when it is started as a program.</summary>
internal static class Program
{
    private const string Usage = """
        dotnet run --project tests -- WHAT
          play           a sensible player's diary (--help tells more)
          playthrough    the long game, by taps
          save           makes a data folder with a day in full swing
          save-for-ever  saves into a folder until it is killed, for the tests
        """;

    public static void Main(string[] arguments)
    {
        bool isWell = true;
        switch (arguments)
        {
            // Gives no result, so the exit code is 0 whenever it returns.
            case ["play", ..]: PlayProgram.Run(arguments[1..]); break;
            case ["playthrough", ..]: isWell = PlaythroughProgram.Run(arguments[1..]); break;
            case ["save", ..]: isWell = SaveProgram.Run(arguments[1..]); break;
            // Matches exactly one folder after the name; with none or two, the usage is printed
            // and the exit code is 1.
            case [SavingProgram.Name, var folder]: SavingProgram.Run(folder); break;
            default:
                Console.Error.WriteLine(Usage);
                isWell = false;
                break;
        }
        Environment.ExitCode = isWell ? 0 : 1;
    }
}
