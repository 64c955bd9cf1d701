/*
 * Holds the secrets in memory and writes them, encrypted with AES-GCM, when Save is called. The
 * constructor gets the key before it calls Read, which needs it to decrypt. Get, Set and Save
 * share one lock over the dictionary and the changed flag. A value that was set is lost with the
 * process unless Save follows.
 */
using System.Security.Cryptography;
using System.Text.Json;

namespace Platform.Credentials;

/// <summary>Keeps the secrets in an encrypted file, whose key only this user of the computer can read.</summary>
public sealed class LocalCredentialStore : ICredentialStore
{
    private const int KeyLength = 32;

    private readonly string _file;
    private readonly byte[] _key;
    private readonly Dictionary<string, string> _secrets;
    private readonly Lock _lock = new();
    private bool _isChanged;

    public LocalCredentialStore(string dataFolder)
    {
        _file = Path.Combine(dataFolder, "credentials");
        _key = ReadKey(_file + ".key");
        _secrets = Read();
    }

    public string? Get(string key)
    {
        lock (_lock) return _secrets.GetValueOrDefault(key);
    }

    public void Set(string key, string value)
    {
        lock (_lock)
        {
            // Setting an equal value causes no write, and |= keeps an earlier unsaved change
            // marked.
            _isChanged |= _secrets.GetValueOrDefault(key) != value;
            _secrets[key] = value;
        }
    }

    public void Save()
    {
        lock (_lock)
        {
            if (_isChanged) Write(_file, Encrypt(JsonSerializer.SerializeToUtf8Bytes(_secrets)));
            // Reached only if Write succeeded; after an exception the next Save tries again.
            _isChanged = false;
        }
    }

    private static byte[] ReadKey(string file)
    {
        // A key file of another length is replaced by a new key, with which older secrets can't be
        // decrypted.
        if (File.Exists(file) && File.ReadAllBytes(file) is { Length: KeyLength } known) return known;
        byte[] key = RandomNumberGenerator.GetBytes(KeyLength);
        Write(file, key);
        return key;
    }

    private static void Write(string file, byte[] data)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        // Setting this property on Windows throws, hence the check.
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(file + ".new", options))
        {
            stream.Write(data);
            stream.Flush(flushToDisk: true);
        }
        // The data is flushed to disk before the new file takes the old one's place, so a failure
        // while writing leaves the old file as it was.
        File.Move(file + ".new", file, overwrite: true);
    }

    private Dictionary<string, string> Read()
    {
        if (!File.Exists(_file)) return [];
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(Decrypt(File.ReadAllBytes(_file))) ?? [];
        }
        catch (Exception damage) when (damage is CryptographicException or JsonException or ArgumentException)
        {
            // Every secret here can be had again from the service that gave it.
            return [];
        }
    }

    private byte[] Encrypt(byte[] text)
    {
        // AES-GCM must not use a nonce twice with the same key, so each call draws a new one.
        byte[] nonce = RandomNumberGenerator.GetBytes(AesGcm.NonceByteSizes.MaxSize);
        byte[] tag = new byte[AesGcm.TagByteSizes.MaxSize], cipher = new byte[text.Length];
        using var aes = new AesGcm(_key, tag.Length);
        aes.Encrypt(nonce, text, cipher, tag);
        // Decrypt relies on this order: 12 bytes of nonce, 16 of tag, then the cipher, so 50 bytes
        // of text give 78.
        return [.. nonce, .. tag, .. cipher];
    }

    private byte[] Decrypt(byte[] data)
    {
        int nonce = AesGcm.NonceByteSizes.MaxSize, tag = AesGcm.TagByteSizes.MaxSize;
        // For a file under 28 bytes the length would be negative; with 0 the slicing below throws
        // an ArgumentException instead, which Read takes as damage.
        byte[] text = new byte[Math.Max(0, data.Length - nonce - tag)];
        using var aes = new AesGcm(_key, tag);
        aes.Decrypt(data.AsSpan(0, nonce), data.AsSpan(nonce + tag), data.AsSpan(nonce, tag), text);
        return text;
    }
}
