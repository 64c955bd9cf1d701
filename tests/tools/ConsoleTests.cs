/*
 * Drives the developers' tools through a whole game: the console with its commands and log list,
 * the low memory flasher and the remote configuration dialog. Tests that need the tools start the
 * game with development: true, while the first one starts it without and gives the same signals in
 * vain. Commands go in as typed lines through Enter, and their answers are read from the rows of
 * the log through Rows.
 */
using System.Numerics;
using Core;
using MobileConsole;
using UI.Modals;
using Veltrane;

namespace Tests.Tools;

public class ConsoleTests
{
    /// <summary>
    /// The id under which the game holds what the give command calls "pearls".
    /// </summary>
    private const string Pearls = "shrd_currency_hard";

    /// <summary>
    /// Looked up anew at each use, because the console comes and goes during a test; null when
    /// there is none.
    /// </summary>
    private static MobileConsoleHandler? Console => SceneObject.FindAny<MobileConsoleHandler>();

    /// <summary>
    /// The first line of each row without its first word, so "X careful" followed by a stack trace
    /// becomes "careful". A first line without a space would fail on the index.
    /// </summary>
    private static string[] Rows => [.. SceneObject.FindAll<LogItem>().Select(row => row.GetInChildren<Label>()!.Text.Split('\n')[0].Split(' ', 2)[1])];

    [Fact]
    public void Players_meet_no_tool()
    {
        using var game = new WholeGame();
        // A shake, F1 and low memory are what bring up the tools in the development tests below.
        game.Host.Acceleration = new Vector3(9);
        game.Host.PressKey(Key.F1);
        game.Host.RunLowOnMemory();
        Assert.Null(Console);
        Assert.False(game.Sees("Terminal") || game.Sees("Flasher") || GameSettings.IsPexilDev);
    }

    [Fact]
    public void Clearing_the_players_data_ends_the_program_quietly_and_leaves_no_preference()
    {
        using var game = new WholeGame(development: true);
        game.Host.PressKey(Key.F1);
        Enter(game, "clearplayerdata");
        Assert.True(game.Host.HasQuit);
        // Checked in prepare, before the new start has a chance to write any of this again.
        game.Restart(prepare: () => Assert.Equal(("", true), (global::Server.UserService.GetLastKnownUserId(), TermsAgreementModal.NewTermsAgreementRequired())));
    }

    [Fact]
    public void What_is_given_is_saved_and_nonsense_is_refused()
    {
        using var game = new WholeGame(development: true);
        double before = game.Amount(Pearls);
        game.Host.PressKey(Key.F1);
        (string Line, string Answer)[] refusals =
        [
            ("give", "Type 'give ?' for a list of valid names"), ("give Pearls 5", "Type 'give ?' for a list of valid names"), ("give ? me", "Give Item List:"),
            ("give pearls", "Invalid amount"), ("give pearls NaN", "Invalid amount"), ("give pearls 1e999", "Invalid amount"), ("save", "Force saving the app"),
        ];
        // The command's name may be in any case, as GIVE below shows, but the item's may not:
        // "Pearls" is refused and "pearls" is known. NaN and 1e999, which is too large for a
        // double, count as no amount.
        foreach ((string line, string answer) in refusals)
        {
            Enter(game, line);
            Assert.Equal(answer, Rows[^1]);
        }
        // The host is told of the message before the line that causes it is entered.
        game.Host.Expect("Command TAKE not found.");
        Enter(game, "take");
        Assert.EndsWith("Command TAKE not found.", Rows[^1]);
        game.Host.Run(10);
        Enter(game, "GIVE pearls 1e3");
        game.Host.Run(3);
        game.Host.Picture("tools_console");

        // The game is killed rather than left in order, so the gift must have been saved in the
        // seconds since the command. 1e3 adds 1000.
        game.Restart(killed: true);
        Assert.Equal(before + 1000, game.Amount(Pearls));
    }

    [Fact]
    public void Every_name_to_give_is_a_currency_that_exists()
    {
        using var host = new GameHost();
        AuthoredData data = AuthoredData.Game;
        GiveItemDatabase items = data.Load<GiveItemDatabase>(GiveItemDatabase.Key);
        // Gathers the ids of all assets in all databases that can be referred to by id. Each name
        // that can be given must lead to one of them, or the command would hand out something
        // unknown.
        string[] ids = [.. data.Databases.SelectMany(data.ReadDatabase).Select(record => record.Asset).OfType<IGuidReferenceableAsset>().Select(asset => asset.id)];
        Assert.All(items.CurrencyGiveItems.Concat(items.UpgradeCardGiveItems), item => Assert.Contains(items.GetItem(item.ItemName, out _), ids));
    }

    [Fact]
    public void The_list_follows_the_filter_and_stays_bounded()
    {
        using var game = new WholeGame(development: true);
        // Sideways acceleration for three steps opens the console without a key. Afterwards plain
        // gravity is restored, so that the shaking doesn't go on.
        game.Host.Acceleration = new Vector3(3, 0, 0);
        game.Host.Step(3);
        game.Host.Acceleration = -Vector3.UnitY;
        Log.Warning("careful");
        game.Host.Step();
        Assert.Empty(Rows);
        // The filter starts out hiding the warning; 1 lets warnings through, and 2, used further
        // down, the plain messages as well.
        Console!.LogLevelChanged(1);
        Assert.Equal(["careful"], Rows);

        game.Host.Step();
        Vector2 row = Camera.Main!.WorldToScreen(SceneObject.FindAny<LogItem>()!.Node.Position);
        game.Host.Press(row);
        // A row held for over a second is copied to the clipboard with its stack trace.
        game.Host.Run(1.1);
        game.Host.Release(row);
        Assert.EndsWith("careful\n\nSTACK TRACE:\n", game.Host.Clipboard);

        for (int i = 0; i < 1000; i++) Log.Info("chatter");
        game.Host.Step();
        Console.LogLevelChanged(1);
        // Even the warning is gone: a thousand newer lines have pushed it out, although this
        // filter hides them.
        Assert.Empty(Rows);
        Console.LogLevelChanged(2);
        Assert.InRange(Rows.Length, 90, 100);
        game.Tap("Clear");
        Assert.Equal(0, Console.GetInChildren<ScrollView>()!.Content.Height);

        game.Tap("Hide");
        // Hide leaves the console in the scene, inactive, and F1 brings it back. After CLOSE the
        // object is gone, and F1 no longer helps.
        Assert.False(Console.Active);
        game.Host.PressKey(Key.F1);
        Enter(game, "CLOSE");
        game.Host.PressKey(Key.F1);
        Assert.Null(Console);
    }

    [Fact]
    public void Low_memory_flashes_and_then_waits_for_a_tap()
    {
        using var game = new WholeGame(development: true);
        game.Host.RunLowOnMemory();
        // The flasher must be hidden at 0.75 s but showing at 7.75 s, where it stays until the
        // tap.
        game.Host.Run(0.75);
        Assert.False(game.Sees("Flasher"));
        game.Host.Run(7);
        Assert.True(game.Sees("Flasher"));
        game.Host.Tap(new Vector2(5, 500));
        Assert.False(game.Sees("Flasher"));
    }

    [Fact]
    public void The_remote_configuration_is_shown_and_fetched_anew()
    {
        using var game = new WholeGame(development: true);
        RemoteConfigModal dialog = game.Show<RemoteConfigModal>();
        // Each line ends with a space and a line break, so the split leaves an empty last piece,
        // which is dropped. What stands before " = " is the key, and the order must agree too.
        Assert.Equal(PexilRemoteConfig.Instance.GetKeys(), game.Text("Values").Split(" \n")[..^1].Select(line => line.Split(" = ")[0]));
        DateTime fetched = PexilRemoteConfig.Instance.GetLastFetchTime();
        game.Tap("Refresh");
        Assert.True(game.Host.RunUntil(() => !dialog.Exists()));
        game.Host.AwaitGame();
        Assert.True(PexilRemoteConfig.Instance.GetLastFetchTime() > fetched);
    }

    private static void Enter(WholeGame game, string line)
    {
        game.Host.Type(line);
        game.Host.PressKey(Key.Enter);
    }
}
