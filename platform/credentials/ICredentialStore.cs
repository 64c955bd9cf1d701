namespace Platform.Credentials;

/// <summary>The device's protected storage: small secrets that other programs can't read.</summary>
public interface ICredentialStore
{
    /// <summary>Null when there is none.</summary>
    string? Get(string key);

    void Set(string key, string value);

    /// <summary>Makes what was set last.</summary>
    void Save();
}
