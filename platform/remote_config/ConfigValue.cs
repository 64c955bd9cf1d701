using System.Globalization;

namespace Platform.RemoteConfig;

/// <summary>A value as the service keeps it: text, read as what the asker needs. Text that can't be read so is an error.</summary>
public readonly record struct ConfigValue(string Text)
{
    private static readonly string[] On = ["1", "true", "t", "yes", "y", "on"];
    private static readonly string[] Off = ["0", "false", "f", "no", "n", "off", ""];

    public bool AsSwitch() =>
        On.Contains(Text, StringComparer.OrdinalIgnoreCase) || (Off.Contains(Text, StringComparer.OrdinalIgnoreCase)
            ? false
            : throw new FormatException($"\"{Text}\" is no switch"));

    public long AsWhole() => long.Parse(Text, CultureInfo.InvariantCulture);

    public double AsNumber() => double.Parse(Text, CultureInfo.InvariantCulture);
}
