using Core;
using Desktop;
using Lantern;
using System.Runtime.InteropServices;

if (!CommandLine.TryRead(args, out CommandLine options, out string? problem))
{
    Console.Error.WriteLine($"{problem}\n{CommandLine.Usage}");
    return 2;
}
if (options.WantsHelp)
{
    Console.WriteLine(CommandLine.Usage);
    return 0;
}

HeadStart.Take();
try
{
    GameFolder.Check();
    using var host = new WindowHost(new WindowOptions
    {
        Title = "Brindlewick",
        Icon = "icon",
        DataFolder = options.DataFolder,
        IsDevelopment = options.IsDevelopment,
        Device = new DeviceProfile { Language = DeviceProfile.SystemLanguage },
    });
    if (options.Scene is { } scene && !Scenes.Has(scene))
    {
        Console.Error.WriteLine($"There is no scene \"{scene}\".");
        return 2;
    }
    using var console = new ConsoleLog(showsAll: options.IsDevelopment);
    // Ctrl+C, the end of the user's session and that of the terminal close the game like its window does: with everything saved.
    void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        host.RequestQuit();
    }
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
    using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);

    if (options.StartsBot)
        Tools.AutoPlay.RunningSetting = true;
    Start.Game(host, new StartOptions { Scene = options.Scene, Link = options.Link });
    host.Run();
    return 0;
}
catch (NoDisplayException e)
{
    Console.Error.WriteLine($"Brindlewick needs a display, and none can be opened: {e.Message}");
    return 1;
}
catch (Exception e) when (GameFolder.IsToBlame(e))
{
    Console.Error.WriteLine($"This copy of Brindlewick isn't complete. Copy its whole folder again: {AppContext.BaseDirectory}\n{e.Message}");
    try
    {
        WindowHost.TellWithoutWindow(NativeDialog.Tell("Brindlewick can't start",
            $"Brindlewick can't start: this copy of the game\nisn't complete. Copy its whole folder again:\n{AppContext.BaseDirectory}", "OK"));
    }
    catch (Exception again) when (GameFolder.IsToBlame(again))
    {
        // What is missing may be the dialog's own library.
    }
    return 1;
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine($"Brindlewick can't use the data folder {options.DataFolder}: {e.Message}");
    // Whoever clicked an icon has no console.
    string reason = e is FolderInUseException
        ? "Brindlewick is already running. Look for its window.\nOnly one at a time can use the folder"
        : "Brindlewick can't start: the disk is full,\nor the game may not write to its folder";
    WindowHost.TellWithoutWindow(NativeDialog.Tell("Brindlewick can't start", $"{reason}\n{options.DataFolder}", "OK"));
    return 1;
}
