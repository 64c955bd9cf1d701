namespace Lantern;

/// <summary>Keeps a second program out of the data folder. The system opens it again if this one is killed.</summary>
internal sealed class FolderLock : IDisposable
{
    /// <summary>With less room than this, what the program has to keep would soon be lost.</summary>
    private const int LeastRoom = 256 * 1024;

    private readonly FileStream _file;

    /// <exception cref="IOException">Another program has it, or nothing can be written there.</exception>
    public FolderLock(string folder)
    {
        Directory.CreateDirectory(folder);
        try
        {
            _file = new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e) when (IsTaken(e))
        {
            throw new FolderInUseException(e);
        }
        try
        {
            try
            {
                _file.Write(new byte[LeastRoom]);
            }
            finally
            {
                _file.SetLength(0);
            }
        }
        catch
        {
            _file.Dispose();
            throw;
        }
    }

    public void Dispose() => _file.Dispose();

    /// <summary>The number that Windows, Linux and macOS give the error has no name in the framework.</summary>
    private static bool IsTaken(IOException e) => (e.HResult & 0xFFFF) is 32 or 11 or 35;
}
