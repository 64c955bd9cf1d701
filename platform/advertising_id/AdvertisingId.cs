namespace Platform.AdvertisingIds;

/// <summary>The id by which advertisers know the device. It is made on first use and kept in the data folder.</summary>
public sealed class AdvertisingId(string dataFolder)
{
    private readonly string _file = Path.Combine(dataFolder, "advertising_id");

    /// <summary>Reading fails with this, if it is set.</summary>
    public Exception? Failure { get; set; }

    public string Read()
    {
        if (Failure is not null) throw Failure;
        if (!File.Exists(_file)) File.WriteAllText(_file, Guid.NewGuid().ToString());
        return File.ReadAllText(_file);
    }
}
