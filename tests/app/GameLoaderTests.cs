/*
 * Starts a whole game in a GameHost and drives its PexilLoader through stage changes, restarts, a
 * switch to untranslated texts and the offer of the mailing list. The constructor puts content,
 * asset delivery and remote configuration into process-wide places before it starts the game, so a
 * test begins with the first day loaded. Work that takes frames goes through the host, which has
 * to run them before a task can finish. ReloadStage is the shared way to end and load a stage, and
 * the log lines collected in _warnings show why an offer was refused.
 */
using Core;
using Core.Analytics;
using Core.Loading;
using Localization;
using Platform.AssetDelivery;
using Platform.RemoteConfig;
using Server;
using Services;
using Services.AssetBundles;
using Tests.Model.Content;
using Veltrane;

namespace Tests.Shell;

/// <summary>The game loader with the two days of the village.</summary>
public sealed class GameLoaderTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly LocalRemoteConfig _remoteConfig;
    private readonly List<string> _warnings = [];

    public GameLoaderTests()
    {
        GameSettings.Instance.defaultContentInfo = Village.Main;
        // The first function says whether a key exists in one of the three sources. The second
        // picks the source by the requested type: templates and sprites from Assets, text from the
        // phrase files, and other types from the village's data.
        AssetManager.Delivery = new LocalAssetDelivery(
            key => Assets.Has(typeof(Template), key) || PhraseFiles.Game.Exists(key) || Village.Data.Exists(key),
            (type, key) => type == typeof(Template) || type == typeof(Sprite) ? Assets.Load(type, key)
                : type == typeof(TextAsset) ? PhraseFiles.Game.Load(key)
                : Village.Data.Load<IDataAsset>(key),
            StandIns.Surroundings);
        _remoteConfig = new LocalRemoteConfig(StandIns.Surroundings);
        ProcessState.Set(new PexilRemoteConfig(_remoteConfig));
        Log.Written += line => _warnings.Add(line.Text);
        // The start comes last, so that it finds the content, the delivery and the configuration
        // set above.
        _host.StartGame();
    }

    private static PexilLoader Loader => PexilLoader.Instance;

    private static BaseSaveData Save => PlayerSaveState.Instance.CurrentSave;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void An_ended_day_is_followed_by_the_next_and_the_last_one_is_played_again()
    {
        Assert.Equal("mg01_season001", Loader.CurrentStageId);
        // The 7 is a marker: it must outlive the reload of an unfinished day and be back at 0 once
        // the next day begins.
        Save.GeneratorLookup["bakery"].generatorUnit = 7;
        ReloadStage(hasEnded: false);
        Assert.Equal(("mg01_season001", 7), (Loader.CurrentStageId, Save.GeneratorLookup["bakery"].generatorUnit));

        ReloadStage(hasEnded: true);
        Assert.Equal(("mg01_season002", 2, 0), (Loader.CurrentStageId, Loader.CurrentStageNumber, Save.GeneratorLookup["bakery"].generatorUnit));

        // The second day is the last one, so ending it leads to the same stage id again.
        ReloadStage(hasEnded: true);
        Assert.Equal("mg01_season002", Loader.CurrentStageId);
        // An id that the content doesn't know makes the load throw, and the save keeps that id
        // instead of falling back to another stage.
        Save.CurrentStage!.stageID = "unknown";
        Assert.Throws<UnknownStageException>(() => ReloadStage(hasEnded: false));
        Assert.Equal("unknown", Loader.CurrentStageId);
    }

    [Fact]
    public void The_game_can_be_restarted_and_a_failure_is_told_once()
    {
        int restarts = 0;
        PexilLoader.OnRestart += () => restarts++;
        Task restart = Loader.RestartGame(Village.Main, CancellationToken.None);
        // Checked before the task is awaited: the loader counts as not loaded from the moment
        // RestartGame returns.
        Assert.False(Loader.IsLoaded);
        _host.Await(restart);
        Assert.Equal((true, 1), (Loader.IsLoaded, restarts));

        ContentInfo missing = Village.Main.Clone();
        missing.staticDataId = "atlantis";
        // Both attempts throw and log, but Assert.Single below allows one dialog for the two.
        // OnRestart isn't raised for them either, so the count stays at 1.
        for (int attempt = 0; attempt < 2; attempt++)
        {
            _host.Expect("atlantis");
            Assert.Throws<DataException>(() => _host.Await(Loader.RestartGame(missing, CancellationToken.None)));
        }
        Assert.Equal((false, 1), (Loader.IsLoaded, restarts));
        Assert.Equal("Loading Error", Assert.Single(_host.Dialogs).Title);

        _host.Answer("Try again");
        _host.AwaitGame();
    }

    [Fact]
    public void Being_bound_is_enough_for_a_service_to_hear_the_bus_after_every_start()
    {
        var service = new Listener();
        Loader.DependencyContainer!.Bind(service);
        for (int restart = 1; restart <= 2; restart++)
        {
            _host.Await(Loader.RestartGame(Village.Main, CancellationToken.None));
            // Lives stays at 1 only if each further Load is matched by a Cleanup. StagesHeard
            // equals the number of restarts, whereas a subscription left over from the first would
            // bring it to 3 in the second round.
            Assert.Equal((restart, 1), (service.StagesHeard, service.Lives));
        }
        // Going to the loading scene cleans the services up, and within this second no new Load
        // reaches the listener.
        Scenes.Load(LoadingManager.SceneName);
        _host.Run(1);
        Assert.Equal(0, service.Lives);
    }

    [Fact]
    public void Translators_can_have_every_text_show_its_key()
    {
        Assert.NotEqual("ok", Translator.Phrase("ok"));
        _host.Await(Loader.RemoveTranslation());
        Assert.Equal(("ok", "none"), (Translator.Phrase("ok"), Translator.CurrentLanguage));
    }

    /// <summary>
    /// The first case also misses the stage requirement, yet the e-mail status is what gets
    /// reported, so that check comes first. The third asks for stage 1 only, which leaves the 49
    /// sessions as the reason. With 50 sessions nothing is refused.
    /// </summary>
    [Theory]
    [InlineData("pending", 60, 7, "Player has already provided email, and status is pending. Cannot show email collection modal")]
    [InlineData("unconfirmed", 60, 7, "currently on stage 1, minimum level requirement of 7 not met. Cannot show email collection modal")]
    [InlineData(null, 49, 1, "Active session count 49 is less than minimum required 50. Cannot show email collection modal")]
    [InlineData(null, 50, 1, null)]
    public void The_mailing_list_is_offered_to_players_who_have_come_to_stay(string? emailStatus, int sessions, int leastStage, string? refusal)
    {
        UserService.Instance.CurrentSession!.PlayerData.emailStatus = emailStatus;
        AnalyticsSaveData.Instance!.accountSessionId = sessions;
        _remoteConfig.Publish("emailColModal_MinLevelReq", $"{leastStage}");
        // Lets the published value arrive before the reload reads it. The list is cleared
        // afterwards, so that only lines from this reload are searched.
        _host.Step(2);
        _warnings.Clear();
        ReloadStage(hasEnded: false);
        Assert.Equal(refusal, _warnings.Find(text => text.EndsWith("Cannot show email collection modal")));
    }

    /// <summary>
    /// The flag must be set before the stage ends and loads, because it decides whether the same
    /// day or the next one comes up.
    /// </summary>
    private void ReloadStage(bool hasEnded)
    {
        Save.CurrentStage!.hasEnded = hasEnded;
        Loader.EndStage();
        _host.Await(Loader.LoadStage(CancellationToken.None));
    }

    private sealed class Listener : IService
    {
        public int StagesHeard { get; private set; }

        public int Lives { get; private set; }

        public void Load(Action<IService>? callback = null)
        {
            Lives++;
            // Each Load subscribes again and Cleanup doesn't unsubscribe, so the expected count
            // depends on earlier subscriptions no longer being called.
            Loader.DependencyContainer!.Resolve<IActionManager>().SubscribeEventListener<LoadStageCompleteEvent>(_ => StagesHeard++);
        }

        public void Cleanup() => Lives--;
    }
}
