namespace Tests.Server;

/// <summary>A player's device: its clock and its data folder outlive the program.</summary>
internal sealed class Device(string folder) : IDisposable
{
    public Device() : this(Directory.CreateTempSubdirectory("brindlewick-device-").FullName)
    {
    }

    public ManualClock Clock { get; } = new HeadlessOptions { DataFolder = "" }.Clock;

    public string Folder => folder;

    /// <summary>Starts the program. Disposing the host ends it.</summary>
    public GameHost Start() => new(new HeadlessOptions { DataFolder = folder, Clock = Clock });

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
