namespace Tests.Server;

/// <summary>A player's device: its clock and its data folder outlive the program.</summary>
internal sealed class Device : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("brindlewick-device-");

    public ManualClock Clock { get; } = new HeadlessOptions { DataFolder = "" }.Clock;

    /// <summary>The files of the game server's players, the newest first.</summary>
    public string[] PlayerFiles => [.. _folder.GetFiles("players/*").OrderByDescending(file => file.LastWriteTimeUtc).Select(file => file.FullName)];

    /// <summary>Starts the program. Disposing the host ends it.</summary>
    public GameHost Start() => new(new HeadlessOptions { DataFolder = _folder.FullName, Clock = Clock });

    public void Dispose() => _folder.Delete(recursive: true);
}
