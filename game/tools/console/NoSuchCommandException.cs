namespace MobileConsole;

public class NoSuchCommandException(string command) : Exception($"Command {command.ToUpperInvariant()} not found.")
{
    public string Command => command;
}
