namespace Lantern;

/// <summary>Keeps a second program out of the data folder. The system opens it again if this one is killed.</summary>
internal sealed class FolderLock : IDisposable
{
    private readonly FileStream _file;

    public FolderLock(string folder)
    {
        Directory.CreateDirectory(folder);
        string path = Path.Combine(folder, "in-use");
        try
        {
            _file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e) when (File.Exists(path))
        {
            throw new IOException("The program is already running there.", e);
        }
    }

    public void Dispose() => _file.Dispose();
}
