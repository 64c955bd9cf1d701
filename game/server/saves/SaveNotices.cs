using System.Net;
using Localization;
using Veltrane;

namespace Server;

/// <summary>Tells the player, in plain words, what has happened to the saved game.</summary>
public sealed class SaveNotices
{
    public const string DiskKey = "savenotice_disk";

    private const string StrangersKey = "StrangersInPlaceOfSave";

    private string[] _setAside = [];
    private bool _startsOver;

    /// <summary>The disk can fail before the phrases have come.</summary>
    public static string Disk => Translator.PhraseOr(DiskKey, "Your town can't be saved: the disk is full, or the game may not write to its folder.");

    private static string Folder => Path.Combine(App.DataFolder, "players");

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

    /// <summary>Keeps what the session's start says of the save, for <see cref="TellOfLoss"/>.</summary>
    public static void NoteSession(SessionStartResponseData response, string userId)
    {
        Current._setAside = response.setAside;
        Current._startsOver = response.isNew && (response.setAside.Length > 0 || SavedTown.IsOf(userId));
    }

    /// <summary>Says that a copy of the town came into the folder of the one that is being played. It is told at the next start if the program ends now.</summary>
    /// <param name="names">What such copies are called now.</param>
    public static void TellOfStrangers(IEnumerable<string> names)
    {
        string[] all = [.. Preferences.GetText(StrangersKey).Split('\n', StringSplitOptions.RemoveEmptyEntries), .. names];
        if (all.Length == 0) return;
        Preferences.SetText(StrangersKey, string.Join('\n', all));
        string file = all[^1][..all[^1].LastIndexOf('.')];
        NativeDialog notice = Tell("savenotice_title", Translator.PhraseVar("savenotice_stranger", string.Join('\n', all), Folder, file));
        notice.Closed += () => Preferences.Delete(StrangersKey);
        notice.Show();
    }

    /// <summary>Says once that the game goes on from an earlier save, or from none. No tutorial can cover a dialog of the system.</summary>
    public static void TellOfLoss()
    {
        (string[] setAside, bool startsOver) = (Current._setAside, Current._startsOver);
        (Current._setAside, Current._startsOver) = ([], false);
        if (setAside.Length == 0 && !startsOver) return;

        string found = setAside.Length == 0
            ? Translator.PhraseVar("savenotice_missing", Folder)
            : Translator.PhraseVar("savenotice_set_aside", string.Join('\n', setAside), Folder);
        string outcome = Translator.Phrase(startsOver ? "savenotice_new_town" : "savenotice_earlier_save");
        Tell("savenotice_title", $"{found}\n\n{outcome}").Show();
    }

    private static NativeDialog Tell(string titleKey, string message) => NativeDialog.Tell(Translator.Phrase(titleKey), message, Translator.Phrase("ok"));
}
