using Veltrane;

namespace Server;

/// <summary>
/// Remembers which state of the town this device saved last. What else it keeps, such as a season pass that the server hasn't got yet,
/// belongs to that one: an older copy of the town may have been loaded since, or somebody else's.
/// </summary>
public static class SavedTown
{
    private const string UserKey = "LastSavedUserID", StampKey = "LastSavedStamp";

    public static bool IsOf(string userId) => Preferences.GetText(UserKey) == userId;

    public static void Note(string userId, PlayerSaveRoot root)
    {
        if (!IsOf(userId)) Preferences.SetText(UserKey, userId);
        Preferences.SetText(StampKey, $"{Stamp(root)}");
    }

    /// <summary>Whether a town that was just loaded is the one saved last. After a crash the preferences may name the one just before it.</summary>
    public static bool IsLast(string userId, PlayerSaveRoot root) =>
        IsOf(userId) && (!long.TryParse(Preferences.GetText(StampKey), out long last) || Stamp(root) >= last);

    private static long Stamp(PlayerSaveRoot root) =>
        Math.Max(root.MainSave.ContentSavedData.timeModified, root.EventSave.ContentSavedData.timeModified);
}
