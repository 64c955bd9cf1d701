namespace Platform.AdvertisingIds;

/// <summary>The id by which advertisers know the device. It is made on first use and kept in the data folder.</summary>
public sealed class AdvertisingId(Surroundings surroundings)
{
    private readonly string _file = Path.Combine(surroundings.DataFolder, "advertising_id");

    /// <summary>Reading fails with this, if it is set.</summary>
    public Exception? Failure { get; set; }

    public string Read()
    {
        if (Failure is not null) throw Failure;
        if (!File.Exists(_file)) File.WriteAllText(_file, surroundings.NewId("advertising").ToString());
        return File.ReadAllText(_file);
    }
}
