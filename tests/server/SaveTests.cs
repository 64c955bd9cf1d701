/*
 * Plays the whole game on a Device and checks what its saves leave in the player's file: how often
 * they are made, what follows a failure, and what happens to damaged or replaced files. Tests put
 * a text into Mark, upload, and compare it with Saved, which reads the file and not the memory.
 * The constructor starts the first run, and Restart begins another with the same clock and folder.
 * Tests that must control each upload call StopSaving first.
 */
using System.Net;
using System.Text.Json.Nodes;
using Core;
using Platform.GameServer;
using Server;
using UI.Modals;
using Veltrane;

namespace Tests.Server;

public sealed class SaveTests : IDisposable
{
    private readonly Device _device = new();
    private PlayedGame _game;

    public SaveTests() => _game = new PlayedGame(_device);

    private static UserService Service => UserService.Instance;

    /// <summary>Something in the save that tests can tell one upload by.</summary>
    private static string Mark
    {
        get => PlayerSaveState.Instance.Root.SharedSave.LastSeenEventPopUpID;
        set => PlayerSaveState.Instance.Root.SharedSave.LastSeenEventPopUpID = value;
    }

    /// <summary>
    /// Beside the save lie files such as ".json.previous" and ".json.copy1", so callers choose by
    /// the ending ".json". Single then also fails if a second player's file turns up.
    /// </summary>
    private static string[] PlayerFiles(Device device) => Directory.GetFiles(Path.Combine(device.Folder, "players"));

    private string Saved => (string)JsonNode.Parse(File.ReadAllText(PlayerFiles(_device).Single(file => file.EndsWith(".json"))))!
        ["gameState"]!["SharedSave"]!["LastSeenEventPopUpID"]!;

    public void Dispose()
    {
        // The game ends first, because its closing save still writes into the folder that is
        // deleted next.
        _game.Close();
        _device.Dispose();
    }

    [Fact]
    public void What_was_there_when_the_player_left_is_there_at_the_next_start()
    {
        string player = Service.GetUserId();
        Mark = "here";
        Restart();
        Assert.Equal((player, "here"), (Service.GetUserId(), Mark));
        Assert.Equal(App.Version, PlayerSaveState.Instance.Root.PreviousClientVersion);
    }

    /// <summary>
    /// An ordinary save waits until 30 seconds after the last one, an immediate one 2 seconds, and
    /// a critical one not at all. A clock that was set back by an hour must not block saving until
    /// it has caught up, so -3600 saves.
    /// </summary>
    [Theory]
    [InlineData(false, false, 29.9, false)]
    [InlineData(false, false, 30.1, true)]
    [InlineData(true, false, 1.9, false)]
    [InlineData(true, false, 2.1, true)]
    [InlineData(true, true, 0, true)]
    [InlineData(false, false, -3600, true)]
    public void Saves_come_as_often_as_they_matter(bool immediately, bool critical, double secondsAfterTheLast, bool saves)
    {
        _game.StopSaving();
        // This critical save goes through at any time and sets the moment from which the interval
        // is measured.
        _game.Host.Await(Service.UserSaver.RequestSave(true, true));
        Mark = "new";
        _device.Clock.SetUtcNow(_device.Clock.GetUtcNow().AddSeconds(secondsAfterTheLast));
        _game.Host.Await(Service.UserSaver.RequestSave(immediately, critical));
        Assert.Equal(saves, Saved == "new");
    }

    [Fact]
    public void After_a_failed_save_the_server_has_its_rest()
    {
        _game.StopSaving();
        // Gets past the 30 seconds, so the request below is really sent and fails by its lost
        // calls, not by the interval.
        _device.Clock.SetUtcNow(_device.Clock.GetUtcNow().AddSeconds(31));
        _game.Host.ServerFaults.Add(new() { LosesCall = true, Times = 3 });
        Assert.False(_game.Host.Await(Service.UserSaver.RequestSave(false, false)));
        Mark = "new";
        // No fault is left by now. The request is held back because a failed save starts the
        // interval anew as well.
        Assert.False(_game.Host.Await(Service.UserSaver.RequestSave(false, false)));
        Assert.NotEqual("new", Saved);
    }

    [Fact]
    public void While_the_game_starts_anew_nothing_is_saved_over_the_players_progress()
    {
        _game.StopSaving();
        Mark = "mine";
        Assert.True(_game.Host.Await(Service.SaveUserToServer()));
        // An upload waits for its next try when the game starts anew.
        _game.Host.ServerFaults.Add(new() { LosesCall = true });
        Task<bool> late = Service.SaveUserToServer();
        _game.Host.Step(2);
        // From here the state in memory is no longer the player's progress. Both a new upload and
        // the one waiting for its next try must give up, or they would replace "mine".
        PlayerSaveState.Instance.Reset();

        Assert.False(_game.Host.Await(Service.SaveUserToServer()));
        Assert.False(_game.Host.Await(late));
        Assert.Equal("mine", Saved);
    }

    [Fact]
    public void Until_the_game_has_taken_up_the_save_the_time_away_is_still_to_be_paid()
    {
        _game.StopSaving();
        ContentSavedData content = PlayerSaveState.Instance.Root.MainSave.ContentSavedData;
        long left = content.timeModified;
        _device.Clock.Advance(TimeSpan.FromHours(1));
        // Stands for a game that has not yet taken up its save. The upload succeeds but must leave
        // timeModified alone, since a new stamp would wipe out the hour still to be paid.
        PexilLoader.Instance.IsLoaded = false;
        Assert.True(_game.Host.Await(Service.SaveUserToServer()));
        Assert.Equal(left, content.timeModified);
    }

    /// <param name="minimised">Otherwise the machine sleeps, and saves before its first frame.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_save_while_the_game_stands_still_leaves_that_time_to_be_paid(bool minimised)
    {
        _game.StopSaving();
        if (minimised) _game.Host.Pause();
        DateTimeOffset left = _device.Clock.GetUtcNow();
        _device.Clock.Advance(TimeSpan.FromHours(1));
        Task<bool> save = Service.SaveUserToServer();
        // Checked before the save is awaited, because awaiting runs frames and the time may move
        // on with them. The stamp must be the moment before the hour, although the clock already
        // shows the later time.
        Assert.Equal(left.ToUnixTimeMilliseconds(), PlayerSaveState.Instance.Root.MainSave.ContentSavedData.timeModified);
        if (minimised) _game.Host.Resume();
        Assert.True(_game.Host.Await(save));
    }

    [Theory]
    [InlineData(5001, "scene_update_required")]
    [InlineData(5003, "scene_server_maintenance")]
    public void A_server_that_takes_nobody_says_why(int code, string scene)
    {
        _game.StopSaving();
        _game.Host.ServerFaults.Add(new() { ErrorCode = code });
        Assert.False(_game.Host.Await(Service.SaveUserToServer()));
        // The failed save only starts the change of scene, which needs frames to take place.
        _game.Host.Step(2);
        Assert.Equal(scene, Scenes.Active.Name);
    }

    [Fact]
    public void Another_try_sends_what_the_player_has_by_then()
    {
        _game.StopSaving();
        // The server stores this save but its answer is lost, so "first" is on the disk while the
        // game still has to try again. The next try must read the state afresh, or "second" would
        // be missing.
        _game.Host.ServerFaults.Add(new() { CutsAnswer = true });
        Mark = "first";
        Task<bool> save = Service.SaveUserToServer();
        _game.Host.RunUntil(() => Saved == "first");
        Mark = "second";
        Assert.True(_game.Host.Await(save));
        Assert.Equal("second", Saved);
    }

    [Fact]
    public void A_last_save_that_the_server_refuses_or_loses_is_sent_again_before_the_program_ends()
    {
        foreach (ServerFault fault in new ServerFault[] { new() { ErrorCode = 1004 }, new() { LosesCall = true }, new() { Status = HttpStatusCode.ServiceUnavailable } })
        {
            // The fault is limited to "/user", so the sign-in of the next run does not use it up.
            // Its text serves as the mark and differs in each round, so a save left from the round
            // before cannot pass for the new one.
            _game.Host.ServerFaults.Add(fault with { Endpoint = "/user" });
            Mark = fault.ToString();
            Restart();
            Assert.Equal(fault.ToString(), Mark);
        }
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void A_save_that_was_overtaken_is_sent_once_more(int refusals, bool arrives)
    {
        _game.StopSaving();
        _game.Host.ServerFaults.Add(new() { Endpoint = "/user", ErrorCode = 2005, Times = refusals });
        Mark = "new";
        // One refusal is answered with another try and a second one ends the save. The result and
        // the file must agree in both cases.
        Assert.Equal((arrives, arrives), (_game.Host.Await(Service.SaveUserToServer()), Saved == "new"));
    }

    [Fact]
    public void A_save_that_a_later_one_has_overtaken_is_left_at_that()
    {
        _game.StopSaving();
        // Only the first call is delayed, so the save sent after it arrives before it. The slow
        // one then reports false and is not repeated, as the newer save already stands.
        _game.Host.ServerFaults.Add(new() { Endpoint = "/user", Delay = TimeSpan.FromSeconds(1) });
        Task<bool> slow = Service.SaveUserToServer();
        Assert.True(_game.Host.Await(Service.SaveUserToServer()));
        Assert.False(_game.Host.Await(slow));
    }

    [Fact]
    public void A_disk_that_takes_nothing_is_named_and_the_game_is_saved_once_it_does()
    {
        _game.StopSaving();
        // A save is first written under this name, so a directory in its place makes the writing
        // fail without filling a real disk.
        string obstacle = PlayerFiles(_device).Single(file => file.EndsWith(".json")) + ".new";
        Directory.CreateDirectory(obstacle);
        // Each try logs the error once, so it is expected four times.
        for (int tries = 0; tries < 4; tries++) _game.Host.Expect("can't reach its files");
        Mark = "new";
        Assert.False(_game.Host.Await(Service.SaveUserToServer()));
        _game.Host.Run(seconds: 1);
        NetworkErrorModal dialog = SceneObject.FindAny<NetworkErrorModal>()!;
        Assert.Contains(dialog.GetAllInChildren<Label>(), label => label.Text.Contains("the disk is full"));
        _game.Host.Picture("disk-full");
        Ui.Fit.Check(dialog.Object);

        Directory.Delete(obstacle);
        _game.Host.Tap("Retry");
        Assert.True(_game.Host.RunUntil(() => !dialog.Exists()));
        Assert.Equal("new", Saved);
    }

    [Fact]
    public void The_server_takes_no_save_that_the_game_could_not_load()
    {
        _game.StopSaving();
        Mark = "new";
        // The server examines the state before it stores it. A missing part is refused, and the
        // save on the disk stays as it was.
        PlayerSaveState.Instance.Root.EventSave.TradeSaveData = null!;
        _game.Host.Expect("EventSave.TradeSaveData is null");
        _game.Host.Expect("showing code 4001");
        Assert.False(_game.Host.Await(Service.SaveUserToServer()));
        Assert.NotEqual("new", Saved);
    }

    [Fact]
    public void Without_a_connection_the_player_can_try_again()
    {
        _game.StopSaving();
        Mark = "new";
        _game.Host.IsOffline = true;
        Assert.False(_game.Host.Await(Service.SaveUserToServer()));
        _game.Host.Run(seconds: 1);
        _game.Host.Tap("Retry");
        _game.Host.Run(seconds: 10);

        // Each failure comes back to the one dialog.
        NetworkErrorModal dialog = Assert.Single(SceneObject.FindAll<NetworkErrorModal>(inactive: true));
        _game.Host.IsOffline = false;
        _game.Host.Tap("Retry");
        Assert.True(_game.Host.RunUntil(() => !dialog.Exists()));
        Assert.Equal("new", Saved);
    }

    [Fact]
    public void A_damaged_save_is_kept_aside_and_the_one_before_it_used()
    {
        _game.StopSaving();
        // Two saves are needed: the second pushes "before" into the previous file, which is the
        // one to fall back on.
        foreach (string mark in new[] { "before", "last" })
        {
            Mark = mark;
            _game.Host.Await(Service.SaveUserToServer());
        }
        // Closing would write one more save and push "before" out.
        _game.Kill();
        string file = PlayerFiles(_device).Single(file => file.EndsWith(".json"));
        // Without its last 100 characters the file is no longer complete JSON.
        File.WriteAllText(file, File.ReadAllText(file)[..^100]);

        using (GameHost host = _device.Start())
        {
            host.Expect("is damaged and was set aside");
            host.SignIn();
            Assert.Equal("before", Mark);
        }
        // The damaged file must still be there under some name, with the mark of the last save in
        // it.
        Assert.Contains(PlayerFiles(_device), name => File.ReadAllText(name).Contains("\"last\""));
        // The killed game cannot be closed again, so Dispose gets a running one.
        _game = new PlayedGame(_device);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_town_copied_over_the_one_that_is_played_is_kept_and_told_of(bool closesAtOnce)
    {
        Mark = "copied";
        Assert.True(_game.Host.Await(Service.SaveUserToServer()));
        string file = PlayerFiles(_device).Single(name => name.EndsWith(".json")), copy = File.ReadAllText(file);
        Mark = "played";
        _game.Host.Run(1);
        Assert.True(_game.Host.Await(Service.SaveUserToServer()));
        // A drive can note another time than it was told.
        File.SetLastWriteTimeUtc(file, DateTime.UnixEpoch);
        // Only the time of the file has changed, not its content, so this save must not take it
        // for a foreign copy.
        Assert.True(_game.Host.Await(Service.SaveUserToServer()));
        Assert.False(File.Exists(file + ".copy1"));

        // Puts the older town back from outside. The next save, or the closing one of Restart,
        // finds content it did not write, moves it to ".copy1" and stores the played town.
        File.WriteAllText(file, copy);
        if (closesAtOnce) Restart();
        else Assert.True(_game.Host.Await(Service.SaveUserToServer()));
        Assert.Equal(("played", copy), (Saved, File.ReadAllText(file + ".copy1")));
        Assert.Contains(".json.copy1", Assert.Single(_game.Host.Dialogs).Message);
        _game.Host.Answer("Okay");
        // A further start shows that the player is told only once.
        Restart();
        Assert.Empty(_game.Host.Dialogs);
    }

    [Fact]
    public void The_server_takes_only_the_players_own_progress()
    {
        _game.StopSaving();
        Mark = "mine";
        _game.Host.Await(Service.SaveUserToServer());
        // The game now takes another player for its own, so the server refuses the save and
        // "theirs" never reaches the file.
        Preferences.SetText(UserService.LAST_KNOWN_USER_ID, "somebody");
        _game.Host.Expect("1000: AUTH_INVALID_USER");
        _game.Host.Expect("showing message 1000: AUTH_INVALID_USER, details: Other Exception while saving");
        Mark = "theirs";
        Assert.False(_game.Host.Await(Service.SaveUserToServer()));

        // Put back, so that the next call is refused for its empty game state alone.
        Preferences.SetText(UserService.LAST_KNOWN_USER_ID, Service.GetUserId());
        _game.Host.Expect("The game state is no save");
        _game.Host.Expect("showing code 4001");
        var noSave = new HTTPRequest("/user", "POST", new Dictionary<string, object?> { ["gameState"] = new Dictionary<string, object?>() });
        Assert.Null(_game.Host.Await(HTTPClient.SendRequestAsync<UserMessageResponseData>(noSave, 3)));
        Assert.Equal("mine", Saved);
    }

    [Fact]
    public void Ids_of_older_versions_are_renamed_before_the_save_is_read()
    {
        EntityRenameTable.Instance.conversions = [new() { oldName = "old", newName = "newer" }, new() { oldName = "newer", newName = "newest" }];
        // Renames follow the chain: "old" becomes "newer" and then "newest", for keys and values
        // alike. Only whole strings count, so "old shoes" stays.
        Assert.Equal("""{"newest":"newest","text":"old shoes"}""", UserService.UpdatePlayerSaveFormat("""{"old":"newer","text":"old shoes"}"""));
    }

    /// <summary>
    /// Ends the run with its closing save and plays on with the same device. The new PlayedGame
    /// returns only when the game is loaded, so Mark can be read straight away.
    /// </summary>
    private void Restart()
    {
        _game.Close();
        _game = new PlayedGame(_device);
    }
}
