using Tests.Server;
using Tests.Tools;
using Tests.Tools.Play;
using Tests.Tools.Playthrough;

namespace Tests;

/// <summary>What the tests' assembly does when it is started as a program.</summary>
internal static class Program
{
    public static void Main(string[] arguments)
    {
        if (arguments is ["play", ..]) PlayProgram.Run(arguments[1..]);
        else if (arguments is ["playthrough", ..]) Environment.ExitCode = PlaythroughProgram.Run(arguments[1..]) ? 0 : 1;
        else if (arguments is ["save", ..]) Environment.ExitCode = SaveProgram.Run(arguments[1..]) ? 0 : 1;
        else SavingProgram.Run(arguments);
    }
}
