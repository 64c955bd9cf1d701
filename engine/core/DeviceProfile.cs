using System.Globalization;

namespace Lantern;

/// <summary>What the game is told about the device that it runs on: by default an ordinary phone, online, in English.</summary>
public sealed record DeviceProfile
{
    /// <summary>The English name of the language in which the user has this machine: "German", whatever the country.</summary>
    public static string SystemLanguage
    {
        get
        {
            CultureInfo language = CultureInfo.CurrentUICulture;
            while (language.Parent.Name.Length > 0)
                language = language.Parent;
            return language.Name.Length > 0 ? language.EnglishName : new DeviceProfile().Language;
        }
    }

    public string Platform { get; init; } = "Android";

    /// <summary>The system's version as a number that features ask for.</summary>
    public int ApiLevel { get; init; } = 33;
    public string OperatingSystem { get; init; } = "Android OS 13 / API-33";
    public string Type { get; init; } = "Handheld";
    public string Model { get; init; } = "Lakeside 5";
    public string Name { get; init; } = "Brindlewick phone";

    /// <summary>The English name of the system's language.</summary>
    public string Language { get; init; } = "English";

    /// <summary>Pixels an inch.</summary>
    public float Dpi { get; init; } = 420;
    public int MemoryMegabytes { get; init; } = 6144;
    public string Processor { get; init; } = "ARM64";
    public int ProcessorCount { get; init; } = 8;
    public int ProcessorMegahertz { get; init; } = 2400;
    public string GraphicsVendor { get; init; } = "Lakeside";
    public string GraphicsInterface { get; init; } = "OpenGLES3";
    public string GraphicsName { get; init; } = "Lakeside Graphics";
    public string GraphicsVersion { get; init; } = "OpenGL ES 3.2";
    public int GraphicsMegabytes { get; init; } = 1024;
    public string BatteryStatus { get; init; } = "Discharging";

    /// <summary>From 0 to 1.</summary>
    public float BatteryLevel { get; init; } = 1;

    public bool IsOnline { get; init; } = true;

    /// <summary>What the system says it can do, by the names that programs ask for.</summary>
    public IReadOnlyList<string> SystemFeatures { get; init; } = [];

    /// <summary>Whether it claims to be one of the machines that shops try new programs on.</summary>
    public bool IsTestLab { get; init; }
}
