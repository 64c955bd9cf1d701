namespace Vuxo.DebugTerminal;

/// <summary>
/// Makes a static method a command of the terminal. One that doesn't take just an array of <see cref="CommandArg"/>
/// needs a front end that does: `FrontCommandAdd` for `CommandAdd`.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RegisterCommandAttribute : Attribute
{
    public int MinArgCount { get; set; }

    public int MaxArgCount { get; set; } = CommandInfo.NoLimit;

    /// <summary>Left out, it is the method's name without "Command".</summary>
    public string? Name { get; set; }

    public string? Help { get; set; }

    public string? Hint { get; set; }
}
