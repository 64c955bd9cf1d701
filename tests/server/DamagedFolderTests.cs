/*
 * Spoils a folder of saves, starts the game on it and checks which progress comes up, told apart
 * by the number of customers. The rows of Damages are run by one theory, which also starts a
 * second time to see that the repair has lasted. The other tests cover an unknown day, a locked
 * file, several accounts, and a town copied beside another; starts that have to fail go through
 * FailToStart. Each host is disposed before the next one starts on the same folder.
 */
using System.Text.Json.Nodes;
using Core;
using Core.Auth;
using Platform.SignIn;
using Server;
using UI.Screens;
using static Tests.Server.KeptFolder;

namespace Tests.Server;

/// <summary>Whatever has happened to the data folder: the game comes up with the last sound progress, or says what is wrong.</summary>
public sealed class DamagedFolderTests : IDisposable
{
    private const string Main = "gameState/MainSave/";
    private const string SetAside = "is damaged and was set aside";

    /// <summary>
    /// Each row says what is done and what must follow. Damage beside the save leaves LastSave; a
    /// spoilt or missing save falls back to SaveBefore; with both copies torn or missing a new town
    /// begins. The exception is an empty feature section in both copies, which still gives
    /// LastSave, after two reports. A missing file can't be set aside and so brings no report, and
    /// the player is told only when both are missing.
    /// </summary>
    private static readonly Dictionary<string, Damage> Damages = new()
    {
        ["nothing"] = new(_ => { }, LastSave),
        ["sign-in missing"] = new(folder => File.Delete(folder["sign_in.json"]), LastSave),
        ["sign-in empty"] = SignInReads("", isSetAside: true),
        ["sign-in without anybody"] = SignInReads("{}"),
        ["sign-in with a list"] = SignInReads("""{ "current": "a", "accounts": [] }""", isSetAside: true),
        ["sign-in with a null account"] = SignInReads("""{ "current": "a", "accounts": { "a": null } }""", isSetAside: true),
        ["sign-in with a number"] = SignInReads("""{ "current": 1, "accounts": { "a": {} } }""", isSetAside: true),
        ["sign-in of another machine"] = SignInReads("""{ "current": "a", "accounts": { "a": {} } }"""),
        ["only the players copied"] = new(folder => folder.KeepOnlyPlayers(), LastSave),
        ["only the players copied, from before they named their accounts"] = new(OnlyOlderPlayers, LastSave),
        ["credentials torn"] = new(folder => File.WriteAllText(folder["credentials"], "torn"), LastSave),
        ["preferences with a key twice"] = new(folder => File.WriteAllText(folder["preferences.json"], """{ "a": 1, "a": 1 }"""), LastSave),
        ["configuration with a key twice"] = new(folder => Replace(folder["remote_config.json"], "\"values\"", "\"values\": {}, \"values\""), LastSave),
        ["stamp at the end of time"] = new(folder => Set(folder.Save, Main + "ContentSavedData/timeModified", $"{long.MaxValue}"), LastSave),
        ["a member of a newer version"] = new(folder => Set(folder.Save, Main + "Harbour", "{}"), LastSave),
        ["a member that an older version lacked"] = new(folder => Set(folder.Save, Main + "BankSaveData", null), LastSave),
        ["save missing"] = new(folder => File.Delete(folder.Save), SaveBefore),
        ["save empty"] = Spoilt(file => File.WriteAllText(file, "")),
        ["save without anything"] = Spoilt(file => File.WriteAllText(file, "{}")),
        ["a day's name with a byte that is no text"] = Spoilt(SpoilNameOfDay),
        ["a key twice"] = Spoilt(file => Replace(file, "\"EventSave\"", "\"EventSave\": {}, \"EventSave\"")),
        ["a letter changed in gameState"] = Spoilt(file => Replace(file, "gameState", "gameStafe")),
        ["a letter changed further in"] = Spoilt(file => Replace(file, "\"generatorUnit\"", "\"generatorUnix\"")),
        ["progress null"] = Spoilt("gameState", "null"),
        ["progress empty"] = Spoilt("gameState", "{}"),
        ["a branch null"] = Spoilt("gameState/SharedSave", "null"),
        ["a branch empty"] = Spoilt("gameState/MainSave", "{}"),
        ["a list null"] = Spoilt(Main + "CurrentStage/goalSequenceSavedData", "null"),
        ["a record null"] = Spoilt(Main + "GeneratorLookup/*", "null"),
        ["the day null"] = Spoilt(Main + "CurrentStage", "null"),
        ["text for a number"] = Spoilt(Main + "GeneratorLookup/*/generatorUnit", "\"many\""),
        ["cash that is no number"] = Spoilt(Main + "CurrencyLookup/*/amount", "\"NaN\""),
        ["a goal before the first"] = Spoilt(Main + "CurrentStage/goalSequenceSavedData/*/GoalIndex", "-1"),
        ["a cycle that began on no date"] = Spoilt(Main + "GeneratorLookup/*/startProducingTime", "1e300"),
        ["no name"] = Spoilt("name", "\"\""),
        ["another player's id"] = Spoilt("uid", "\"somebody\""),
        ["created on no date"] = Spoilt("created", $"{long.MaxValue}"),
        ["a message null"] = Spoilt("messages", "[null]"),
        ["a feature's section empty"] = Spoilt("mailPopUp", "{}"),
        ["save torn and sign-in missing"] = new(
            folder => { File.WriteAllText(folder.Save, "{"); File.Delete(folder["sign_in.json"]); }, SaveBefore, ".json.damaged1", Reports: 1),
        ["a feature's section empty in both copies"] = new(
            folder => Both(folder, file => Set(file, "mailPopUp", "{}")), LastSave, "last sound save", Reports: 2),
        ["both copies torn"] = new(folder => Both(folder, file => File.WriteAllText(file, "{")), NewGame, "a new town begins", Reports: 2),
        ["both copies torn on another machine"] = new(
            folder => { Both(folder, file => File.WriteAllText(file, "{")); folder.KeepOnlyPlayers(); }, NewGame, ".previous.damaged1", Reports: 2),
        ["both copies missing"] = new(folder => Both(folder, File.Delete), NewGame, "is no longer in"),
    };

    private readonly KeptFolder _folder = new();

    /// <summary>
    /// Only names are handed over: the test runner can list strings as separate cases, which it
    /// can't do with a record that holds a delegate.
    /// </summary>
    public static TheoryData<string> Names => [.. Damages.Keys];

    public void Dispose() => _folder.Dispose();

    [Theory]
    [MemberData(nameof(Names))]
    public void The_game_comes_up_with_the_last_sound_progress(string name)
    {
        Damage damage = Damages[name];
        damage.Do(_folder);
        // Read before the start, which may move the file away; null where the damage was to delete
        // it.
        string? damaged = File.Exists(_folder.Save) ? File.ReadAllText(_folder.Save) : null;
        using (GameHost host = _folder.Device.Start())
        {
            for (int i = 0; i < damage.Reports; i++) host.Expect(SetAside);
            host.StartGame();
            Assert.Equal(damage.Customers, Customers);
            // A damaged sign-in file is reported but brings no dialog, so Reports can be 1 while
            // Says is null.
            if (damage.Says is null) Assert.Empty(host.Dialogs);
            else Assert.Contains(damage.Says, Assert.Single(host.Dialogs).Message);
        }
        // The spoilt save must live on with the same text under its new name. Where both copies
        // are missing there is a message but no text to compare.
        if (damage.Says != null && damaged != null) Assert.Equal(damaged, File.ReadAllText(_folder.Save + ".damaged1"));

        using GameHost next = _folder.Device.Start();
        // No report is expected and no dialog may show now: the first start must have left a sound
        // folder and told its news once.
        next.StartGame();
        Assert.Equal((damage.Customers, 0), (Customers, next.Dialogs.Count));
    }

    [Theory]
    [InlineData("CurrentStage/stageID")]
    [InlineData("ContentSavedData/currentStageId")]
    public void A_save_on_a_day_that_this_version_lacks_is_left_as_it_is(string member)
    {
        Set(_folder.Save, Main + member, "\"mg01_season999\"");
        string[] before = PlayerFiles();
        using (GameHost host = _folder.Device.Start())
        {
            Assert.Contains("a day that this version doesn't know", FailToStart(host));
            host.Picture("unknown-day");
            Ui.Fit.Check(SceneObject.FindAny<DebugScreen>()!.Object);
            // Even an explicit save must be refused now, or a game that never loaded could write
            // over the player's progress.
            Assert.False(host.Await(UserService.Instance.SaveUserToServer()));
        }
        Assert.Equal(before, PlayerFiles());

        // Sorted by path so that the same files are compared; a file more or less shows as a
        // different length.
        string[] PlayerFiles() => [.. Directory.GetFiles(_folder["players"]).Order().Select(File.ReadAllText)];
    }

    [Fact]
    public void A_save_that_cant_be_opened_is_not_taken_for_none()
    {
        // With only the players left, the saves themselves have to tell who played, so one that
        // can't be opened must stop the start and not count as absent.
        _folder.KeepOnlyPlayers();
        // Declared before the host and so released after it: the lock holds until the host has
        // closed.
        using var held = new FileStream(_folder.Save, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        using GameHost host = _folder.Device.Start();
        for (int tries = 0; tries < 4 * 4; tries++) host.Expect("can't reach its files");
        Assert.Contains("its folder", FailToStart(host));
    }

    [Fact]
    public void Of_several_saves_the_one_played_last_is_taken_up_with_its_links()
    {
        var ada = new SignInCredential(ProviderIds.Facebook, "ada");
        var invented = new SignInCredential(ProviderIds.Facebook, "invented");
        string adasAccount, inventedAccount;
        _folder.Device.Clock.Advance(TimeSpan.FromHours(1));
        using (GameHost host = _folder.Device.Start())
        {
            inventedAccount = host.Await(SignIn.Service.SignInWithCredentialAsync(invented)).UserId;
            // Ada signs in last, so the play that follows is hers, and the other account has no
            // file yet.
            adasAccount = host.Await(SignIn.Service.SignInWithCredentialAsync(ada)).UserId;
            host.StartGame();
            Customers = 3;
            host.Quit();
            // The newest file, with progress that nobody has loaded.
            host.Clock.Advance(TimeSpan.FromHours(1));
            string[] known = Directory.GetFiles(_folder["players"]);
            // This makes the server write a file for the other account; as the only one not known
            // before, it is found by Except and Single.
            GameNetwork.Current.GameServer.Tell(inventedAccount, "currency", []);
            string file = Directory.GetFiles(_folder["players"]).Except(known).Single();
            // Real progress goes in, so that the file can't be passed over as empty; what counts
            // against it is that nobody played it.
            Set(file, "gameState", JsonNode.Parse(File.ReadAllText(_folder.Save))!["gameState"]!.ToJsonString());
        }
        _folder.KeepOnlyPlayers();

        using GameHost next = _folder.Device.Start();
        Assert.Equal((adasAccount, "ada"), (SignIn.Service.CurrentUser?.UserId, AuthManager.Instance.GetLinkToFacebook?.UserId));
        // The link of the account that was not chosen must have survived as well: linking it to
        // Ada's fails because it is taken.
        Assert.True(Assert.Throws<AccountLinkException>(() => next.Await(SignIn.Service.LinkWithCredentialAsync(invented))).IsCredentialInUse);
        next.StartGame();
        Assert.Equal(3, Customers);
    }

    /// <summary>An earlier version may have played on with the one beside it for weeks.</summary>
    [Theory]
    [InlineData(false, LastSave)]
    [InlineData(true, NewGame)]
    public void A_town_that_came_to_the_folder_of_another_is_the_one_to_go_on_with(bool byEarlierVersion, int customers)
    {
        using var computer = new Device();
        computer.Clock.Advance(TimeSpan.FromHours(1));
        using (GameHost host = computer.Start())
        {
            Chance.Seed(2);
            host.StartGame();
            Assert.Equal(NewGame, Customers);
        }
        string players = Path.Combine(computer.Folder, "players");
        Assert.Single(Directory.GetFiles(players, "*.json"));
        // File.Copy throws if a name is taken, so the computer's own town is not overwritten and
        // both lie side by side.
        foreach (string file in Directory.GetFiles(_folder["players"])) File.Copy(file, Path.Combine(players, Path.GetFileName(file)));
        // Without this member the sign-in file passes for one of an earlier version, and the
        // computer's own town goes on: NewGame instead of LastSave.
        if (byEarlierVersion) Set(Path.Combine(computer.Folder, "sign_in.json"), "knowsAll", null);

        for (int start = 0; start < 2; start++)
        {
            using GameHost host = computer.Start();
            host.StartGame();
            Assert.Equal((customers, 0), (Customers, host.Dialogs.Count));
        }
    }

    /// <summary>Gives what the screen says.</summary>
    private static string FailToStart(GameHost host)
    {
        host.Expect("Boot error");
        host.Expect("Exception in loading sequence");
        Start.Game(host, new StartOptions());
        Assert.True(host.RunUntil(() => host.Dialogs.Count > 0, TimeSpan.FromMinutes(1)));
        host.Run(1);
        Assert.Equal("Loading Error", Assert.Single(host.Dialogs).Title);
        // The labels are joined with nothing between them, so callers should look for words within
        // one label.
        return string.Concat(SceneObject.FindAny<DebugScreen>()!.GetAllInChildren<Label>().Select(label => label.Text));
    }

    /// <summary>
    /// Whatever the sign-in file says, the last save must come up; isSetAside only tells whether a
    /// damage report is due, as for empty text but not for {}.
    /// </summary>
    private static Damage SignInReads(string text, bool isSetAside = false) =>
        new(folder => File.WriteAllText(folder["sign_in.json"], text), LastSave, Reports: isSetAside ? 1 : 0);

    private static Damage Spoilt(string path, string json) => Spoilt(file => Set(file, path, json));

    private static Damage Spoilt(Action<string> spoil) => new(folder => spoil(folder.Save), SaveBefore, ".json.damaged1", Reports: 1);

    private static void Both(KeptFolder folder, Action<string> spoil) => Array.ForEach([folder.Save, folder.Previous], spoil);

    private static void SpoilNameOfDay(string file)
    {
        byte[] text = File.ReadAllBytes(file);
        // 0xff never occurs in UTF-8, so the file keeps its length and JSON marks but is no valid
        // text. If the name were absent, the index -1 would throw, and the case couldn't pass with
        // an unspoilt file.
        text[text.AsSpan().IndexOf("mg01_season"u8)] = 0xff;
        File.WriteAllBytes(file, text);
    }

    private static void OnlyOlderPlayers(KeptFolder folder)
    {
        folder.KeepOnlyPlayers();
        // Both copies lose the members, since the previous one could otherwise still tell the
        // account.
        Both(folder, file => Set(file, "account", null));
        Both(folder, file => Set(file, "played", null));
    }

    /// <param name="Do">What happens to the folder.</param>
    /// <param name="Customers">Which save the game comes up with.</param>
    /// <param name="Says">What the player is told, if anything.</param>
    /// <param name="Reports">So many files are set aside.</param>
    private sealed record Damage(Action<KeptFolder> Do, int Customers, string? Says = null, int Reports = 0);
}
