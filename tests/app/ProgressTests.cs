/*
 * Checks that progress, earnings and memory come through the end of a program or a new start
 * within it. A Device keeps what two hosts in a row have in common, so the second can find what
 * the first one saved. Starts within one program go through the loading scene instead, followed by
 * a few frames before the game is awaited. The helpers read from the loader that is current at the
 * time of the call.
 */
using System.Runtime.CompilerServices;
using Core;
using Platform.GameServer;
using Tests.Server;
using Veltrane;

namespace Tests.Shell;

/// <summary>What the player has done is there at the next start of the whole game.</summary>
public class ProgressTests
{
    /// <summary>
    /// Resolved anew at each use, because a start anew brings another container and a manager held
    /// from before would belong to the old game.
    /// </summary>
    private static ICurrencyManager Currencies => PexilLoader.Instance.DependencyContainer!.Resolve<ICurrencyManager>();

    private static string Cash => PexilLoader.Instance.CurrentContent!.contentData.GameCurrencyId;

    /// <param name="quits">Otherwise the system ends the program, after it has asked.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_end_waits_for_the_last_save(bool quits)
    {
        using var device = new Device();
        using (GameHost host = device.Start())
        {
            host.StartGame();
            host.Run(5);
            Currencies.AddCurrencyAmount(Cash, 1234, "test", default, SprayVisuals.Disabled, UI.ParticleCount.Default);
            // The last save takes three seconds, so the program may only end after waiting for it.
            host.ServerFaults.Add(new ServerFault { Endpoint = "/user", Delay = TimeSpan.FromSeconds(3) });
            if (quits) host.Quit();
            else host.SaveAtOnce();
            Assert.Equal(quits, QuitGameListener.IsQuitting);
            Assert.Equal(quits, host.HasQuit);
            // After this nothing more can be saved. The second host sees only what reached the
            // device or the server in time.
            host.Kill();
        }
        using (GameHost host = device.Start())
        {
            host.StartGame();
            Assert.True(Currencies.GetCurrencyAmount(Cash) >= 1234);
        }
    }

    [Fact]
    public void Time_away_is_paid_also_when_the_game_is_started_anew_inside_the_program()
    {
        using var host = new GameHost();
        host.StartGame();
        GeneratorSavedData shop = PexilLoader.Instance.CurrentStage!.generators[0].generatorSavedData;
        // An unlocked and automated shop with ten units earns without the player, which gives the
        // hour away something to pay.
        shop.isUnlocked = shop.isAutomated = true;
        shop.generatorUnit = 10;
        host.Run(5);
        double before = Currencies.GetCurrencyAmount(Cash);
        host.Await(global::Server.UserService.Instance.SaveUserToServer());

        // The error scene takes the place of the game, and the hour passes there. It therefore has
        // to be paid by the next start and can't be earned by a running stage.
        Scenes.Load("scene_error");
        host.Step(2);
        host.Clock.Advance(TimeSpan.FromHours(1));
        Scenes.Load("scene_loading");
        host.Step(3);
        host.AwaitGame();
        Assert.True(Currencies.GetCurrencyAmount(Cash) > before + 100);
    }

    [Fact]
    public void A_start_anew_leaves_nothing_of_the_last_game_behind()
    {
        using var host = new GameHost();
        host.StartGame();
        (WeakReference services, WeakReference stage) = Remember();
        int components = CountComponents();
        Scenes.Load("scene_loading");
        host.Step(3);
        host.AwaitGame();
        // An object with a finalizer is freed only by a collection after the finalizer has run, so
        // one round isn't enough. The frames let the game drop what it still holds for the current
        // one.
        for (int i = 0; i < 3; i++)
        {
            host.Step();
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        // Services and stage of the old game must be gone, and the new game must have as many
        // components as the first, so that none pile up with each start.
        Assert.Equal((false, false, components), (services.IsAlive, stage.IsAlive, CountComponents()));
    }

    [Fact]
    public void Quitting_offline_ends_in_time_and_says_so_once()
    {
        using var game = new WholeGame(day: 7, at: Festivities.Regatta);
        PlayerSaveState.Instance.Root.SharedSave.FreeOffersSavedData.CompletedOffers.Add("mailing_list");
        game.EnterEvent();
        // The connection is lost only once the event is entered, so the quit is what has to cope
        // with the failing save.
        game.Host.IsOffline = true;
        game.Host.Expect("Could not connect to server");
        game.Host.Quit();
    }

    [Fact]
    public void A_start_anew_while_the_next_events_preview_loads_is_no_error()
    {
        // Each round restarts one frame later, from 0 to 5, to meet the preview's loading at
        // different points. Nothing is asserted, as the game only has to come up again without an
        // error.
        for (int frames = 0; frames < 6; frames++)
        {
            using var game = new WholeGame(day: 6, at: Festivities.Regatta);
            game.Host.Clock.Advance(TimeSpan.FromDays(3.5));
            game.Host.Step(frames);
            Scenes.Load("scene_loading");
            game.Host.Step(3);
            game.Host.AwaitGame();
        }
    }

    // Both in methods of their own, so that the test itself holds on to nothing.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static int CountComponents() => SceneObject.FindAll<Component>(inactive: true).Count;

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static (WeakReference Services, WeakReference Stage) Remember() =>
        (new WeakReference(PexilLoader.Instance.DependencyContainer), new WeakReference(PexilLoader.Instance.CurrentStage));
}
