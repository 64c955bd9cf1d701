namespace Vuxo.DebugTerminal;

/// <summary>A word of a command. Read as a type that it isn't, it issues the shell's error and gives the default.</summary>
public readonly record struct CommandArg(string String)
{
    public int Int => int.TryParse(String, out int value) ? value : Refuse<int>("int");

    public float Float => float.TryParse(String, out float value) ? value : Refuse<float>("float");

    public bool Bool => bool.TryParse(String, out bool value) ? value : Refuse<bool>("bool");

    public override string ToString() => String;

    private T Refuse<T>(string expected) where T : struct
    {
        Terminal.Shell.IssueErrorMessage("Incorrect type for {0}, expected <{1}>", String, expected);
        return default;
    }
}
