using System.Net;
using Localization;
using Veltrane;

namespace Server;

/// <summary>Tells the player, in plain words, what has happened to the saved game.</summary>
public sealed class SaveNotices
{
    public const string DiskKey = "savenotice_disk";

    private const string SavedUserKey = "LastSavedUserID";

    private string[] _setAside = [];
    private bool _startsOver;

    /// <summary>The disk can fail before the phrases have come.</summary>
    public static string Disk => Translator.PhraseOr(DiskKey, "Your town can't be saved: the disk is full, or the game may not write to its folder.");

    private static SaveNotices Current => ProcessState.Of<SaveNotices>();

    public static bool IsDiskFailure(Exception failure) =>
        failure is UnauthorizedAccessException or HTTPRequestException { StatusCode: (int)HttpStatusCode.InsufficientStorage };

    /// <summary>Why the game can't start, if the save is the reason; otherwise null.</summary>
    public static string? Explain(Exception? failure) => failure switch
    {
        null => null,
        UnknownStageException => Translator.Phrase("savenotice_unknown_day"),
        _ => IsDiskFailure(failure) ? Disk : Explain(failure.InnerException),
    };

    /// <summary>Remembers that the player has a save, so that it is missed when it has gone.</summary>
    public static void NoteSaved(string userId)
    {
        if (Preferences.GetText(SavedUserKey) != userId) Preferences.SetText(SavedUserKey, userId);
    }

    /// <summary>Keeps what the session's start says of the save, for <see cref="TellOfLoss"/>.</summary>
    public static void NoteSession(SessionStartResponseData response, string userId)
    {
        Current._setAside = response.setAside;
        Current._startsOver = response.isNew && (response.setAside.Length > 0 || Preferences.GetText(SavedUserKey) == userId);
    }

    /// <summary>Says once that the game goes on from an earlier save, or from none. No tutorial can cover a dialog of the system.</summary>
    public static void TellOfLoss()
    {
        (string[] setAside, bool startsOver) = (Current._setAside, Current._startsOver);
        (Current._setAside, Current._startsOver) = ([], false);
        if (setAside.Length == 0 && !startsOver) return;

        string folder = Path.Combine(App.DataFolder, "players");
        string found = setAside.Length == 0
            ? Translator.PhraseVar("savenotice_missing", folder)
            : Translator.PhraseVar("savenotice_set_aside", string.Join('\n', setAside), folder);
        string outcome = Translator.Phrase(startsOver ? "savenotice_new_town" : "savenotice_earlier_save");
        NativeDialog.Tell(Translator.Phrase("savenotice_title"), $"{found}\n\n{outcome}", Translator.Phrase("ok")).Show();
    }
}
