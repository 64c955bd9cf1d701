using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Features.GamePass;

// What is kept on the device.
public partial class GamePassSaveService
{
    private const string BackupKey = "GPuSbkp";
    private const string BackupHashKey = "HsuD";
    private const string LocalSaveKey = "GamePassUserData";

    public static void DeleteBackup()
    {
        Preferences.Delete(BackupKey);
        Preferences.Delete(BackupHashKey);
    }

    public static void SaveToLocal(GamePassUserData record)
    {
        string text = GamePassJson.Write(record);
        Preferences.SetText(BackupKey, text);
        Preferences.SetText(BackupHashKey, Hash(text));
    }

    /// <summary>Null when there is no backup, or it doesn't match its check value. One that can't be read is an error.</summary>
    public static GamePassUserData? GetLocalSave()
    {
        if (GamePassJson.Read<GamePassUserData>(Preferences.GetText(BackupKey)) is not { } record) return null;
        if (VerifyHashedSave(record)) return record;
        Debug.LogException(new Exception("[GamePass] Local save hash verification failed. Data may be corrupted."));
        return null;
    }

    public static bool VerifyHashedSave(GamePassUserData record) => Preferences.GetText(BackupHashKey) == HashLocalSave(record);

    /// <summary>Tells damage, not tampering: it has no key.</summary>
    public static string HashLocalSave(GamePassUserData record) => Hash(GamePassJson.Write(record));

    private static string Hash(string text) => Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>For a load, which goes on without it. The start has reported what is wrong with it.</summary>
    private static GamePassUserData? ReadableBackup()
    {
        try
        {
            return GamePassJson.Read<GamePassUserData>(Preferences.GetText(BackupKey)) is { } record && VerifyHashedSave(record) ? record : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>For developers, who put a record there by hand.</summary>
    private bool LoadUserSaveDataFromPrefs()
    {
        try
        {
            _setDataAction(GamePassJson.Read<GamePassUserData>(Preferences.GetText(LocalSaveKey)));
            return true;
        }
        catch (JsonException failure)
        {
            Debug.LogException((Exception)new AggregateException("Error loading GamePassUserData", failure));
            _setDataAction(null);
            return false;
        }
    }
}
