/*
 * Keeps six sheet tables in one State object, which the static properties read. A load reads the
 * six texts from the content pack, parses them all and only then swaps in a new Tables record, so
 * the tables change together. The first component to be created becomes the shared one and loads
 * the standard set. A later load with the other set replaces the tables for every reader.
 */
using Core.Json;

namespace Features.GamePass;

/// <summary>The developers' built-in tables of two passes, from content/sheets. Players' passes come from the server.</summary>
public class GameData : Component
{
    /// <summary>
    /// The order is fixed: Parse picks its row type by the position in this list, so a change here
    /// needs the same change there. The second name reads sheets/DailyTasksExport.json, or
    /// sheets/DailyTasksExportAlt.json for the alternative set.
    /// </summary>
    private static readonly string[] TableNames =
        ["MainExportSettings", "DailyTasksExport", "DefaultTasksExport", "QuestTasksExport", "RewardsExport", "PromoExport"];

    /// <summary>
    /// When true, the tables stay as they were, empty at first, until the load started by OnCreated
    /// has finished.
    /// </summary>
    [Authored]
    public bool loadDataAsync;

    /// <summary>Made when it is first asked for, unless a scene has brought one.</summary>
    public static GameData Instance => Shared.Instance.Exists() ? Shared.Instance : new SceneObject(nameof(GameData)).Add<GameData>();

    public static MainExportSettingsObj[] mainExportSettings => Shared.Tables.Settings;

    public static DailyTasksExportObj[] dailyTasksExport => Shared.Tables.Daily;

    public static DefaultTasksExportObj[] defaultTasksExport => Shared.Tables.Default;

    public static QuestTasksExportObj[] questTasksExport => Shared.Tables.Quests;

    public static RewardsExportObj[] rewardsExport => Shared.Tables.Rewards;

    public static PromoExportObj[] promoExport => Shared.Tables.Promotions;

    private static State Shared => ProcessState.Of<State>();

    /// <summary>Puts the chosen set in place of the tables. It is parsed away from the main thread.</summary>
    public async Task LoadDataAsync(bool alternativeSet)
    {
        // Read before the first await, so on the caller's thread; only the parsing is handed over.
        // If that fails, the assignment is not reached and the old tables stay.
        string[] texts = Read(alternativeSet);
        Shared.Tables = await PlatformWork.Run("season pass: sheet tables", async () =>
        {
            await Task.Yield();
            return Parse(texts);
        });
    }

    public void LoadDataInstant(bool alternativeSet) => Shared.Tables = Parse(Read(alternativeSet));

    protected override void OnCreated()
    {
        // A second component removes its own object and returns before loading, so the tables
        // already in place are kept.
        if (Shared.Instance.Exists())
        {
            Object.Destroy();
            return;
        }
        Shared.Instance = this;
        Object.KeepBetweenScenes();
        if (loadDataAsync) LoadDataAsync(alternativeSet: false).DoNotAwait();
        else LoadDataInstant(alternativeSet: false);
    }

    private static string[] Read(bool alternativeSet) =>
        Array.ConvertAll(TableNames, name => ContentPack.Default.ReadText($"sheets/{name}{(alternativeSet ? "Alt" : "")}.json"));

    private static Tables Parse(string[] texts) => new(
        JsonHelper.FromJson<MainExportSettingsObj>(texts[0]), JsonHelper.FromJson<DailyTasksExportObj>(texts[1]),
        JsonHelper.FromJson<DefaultTasksExportObj>(texts[2]), JsonHelper.FromJson<QuestTasksExportObj>(texts[3]),
        JsonHelper.FromJson<RewardsExportObj>(texts[4]), JsonHelper.FromJson<PromoExportObj>(texts[5]));

    private sealed record Tables(
        MainExportSettingsObj[] Settings, DailyTasksExportObj[] Daily, DefaultTasksExportObj[] Default, QuestTasksExportObj[] Quests,
        RewardsExportObj[] Rewards, PromoExportObj[] Promotions);

    private sealed class State
    {
        public GameData? Instance;
        /// <summary>
        /// Empty arrays, so that a reader who comes before the first load gets no rows instead of
        /// null.
        /// </summary>
        public Tables Tables = new([], [], [], [], [], []);
    }
}
