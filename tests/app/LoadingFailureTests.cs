/*
 * Covers what happens when loading goes wrong: which dialog and scene a failure leads to, what the
 * monitor reports, and that a missing season pass or missing device services don't stop the start.
 * The failures are handed straight to the handler or stage under test, so no whole game is started
 * here. Messages that a test expects in the log are announced to the host beforehand.
 * FailingServices takes the place of the hosted services and counts how often it is asked.
 */
using System.Text.Json.Nodes;
using Core;
using Core.Auth;
using Core.Loading;
using Core.Loading.BootLoading;
using Core.Loading.BootLoading.LoadingStages;
using Core.Loading.GamePassLoading;
using Core.LoadingSequence;
using Core.LoadingSequence.LoadingSequenceEntities;
using Platform.HostedServices;
using Server;

namespace Tests.Shell;

public sealed class LoadingFailureTests : IDisposable
{
    private readonly GameHost _host = new();

    /// <summary>For each kind of failure: the title of its dialog, what the log says, and how often the error scene is asked for.</summary>
    public static TheoryData<Exception, string?, string?, int> Failures => new()
    {
        { new OperationCanceledException(), null, null, 0 },
        { new GooglePlayLoaderFailedException("old phone"), "Missing Dependencies", "old phone", 1 },
        { new AuthException("who?"), "Loading Error", "who?", 1 },
        { new NetworkException("no cable"), "Connection error", "no cable", 1 },
        { new HostedServicesException("away"), "Connection error", "away", 1 },
        { new AggregateException(new IOException(), new HostedServicesException("away"), new HostedServicesException("gone")), "Connection error", "away", 2 },
        { new AggregateException("two things", new IOException(), new IOException()), "Loading Error", "two things", 1 },
        { new HTTPRequestUpdateRequiredException("/session", 200, "", null), null, "Client Update Required", 0 },
        { Boot(new HTTPRequestServerMaintenanceException("/session", 200, "", null)), null, "Boot error at Stage", 0 },
        { Boot(new IOException("torn")), "Loading Error", "Boot error at Stage", 1 },
    };

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// A boot failure is judged by its cause: maintenance brings neither dialog nor error scene,
    /// while a torn file brings both. In an aggregate the hosted services' failures count one by
    /// one, so two of them ask for the error scene twice but show one dialog. An aggregate without
    /// such failures is treated as a single one with its own message.
    /// </summary>
    [Theory]
    [MemberData(nameof(Failures))]
    public void Every_failure_shows_its_own_dialog(Exception failure, string? dialog, string? logged, int errorScenes)
    {
        if (logged is not null) _host.Expect(logged);
        for (int i = 0; i < errorScenes; i++) _host.Expect("Exception in loading sequence");
        // The object is already inactive when it gets its LoadingManager, which is only here to be
        // handed to the handler.
        SceneObject parked = new("Loading");
        parked.SetActive(false);
        new LoadingSequenceExceptionHandler(parked.Add<LoadingManager>()).HandleException(failure);
        _host.Step(3);

        Assert.Equal(dialog, _host.Dialogs.SingleOrDefault()?.Title);
        Assert.Equal(errorScenes > 0, Scenes.Active.Name == "scene_error");
        // Without a dialog there is nothing to answer. With one, its first button has to lead from
        // the error scene back to loading.
        if (dialog is null) return;
        _host.Answer(_host.Dialogs[0].Buttons[0]);
        Assert.True(_host.RunUntil(() => Scenes.Active.Name == "scene_loading"));
    }

    [Fact]
    public void The_report_tells_what_became_of_every_stage()
    {
        var monitor = new LoadingSequenceMonitor();
        // With no stages the overall status counts as a success, although the state itself still
        // says None.
        Assert.Equal((LoadingStageStatus.Succeed, LoadingStageStatus.None), (monitor.GetStatus(), monitor.GetState().Status));

        var runner = new LoadingStageRunner();
        LoadingStage first = new DelayLoadingStage("first", 0), second = new DelayLoadingStage("second", 0);
        monitor.UpdateStatus(first, LoadingStageStatus.Registered, runner);
        monitor.UpdateStatus(second, LoadingStageStatus.Registered, runner);
        // These two seconds lie between registration and the final updates, and they are the
        // TotalTime expected in the report.
        _host.Run(2);
        // One failed stage makes the whole run failed. A later success replaces that status, but
        // the history keeps the three entries in order and the exception stays in the report.
        monitor.UpdateStatus(first, LoadingStageStatus.Failed, runner, new IOException("torn"));
        Assert.Equal(LoadingStageStatus.Failed, monitor.GetStatus());
        monitor.UpdateStatus(first, LoadingStageStatus.Succeed, runner);
        monitor.UpdateStatus(second, LoadingStageStatus.Succeed, runner);

        JsonNode report = JsonNode.Parse(monitor.GetSerializedState())!;
        Assert.Equal(("Succeed", 2), ($"{report["Status"]}", (int)Math.Round((float)report["TotalTime"]!)));
        Assert.Equal(["Registered", "Failed", "Succeed"], report["Data"]![0]!["StageHistory"]!.AsArray().Select(entry => $"{entry!["Status"]}"));
        Assert.Contains("torn", $"{report["Data"]![0]!["Exception"]}");
    }

    [Fact]
    public void A_season_pass_that_cannot_start_is_reported_and_stops_nothing()
    {
        _host.Expect("[Game Pass] Loading Failed");
        // The failure only goes to the log. Were it to leave LoadAsync, Await would throw it here.
        _host.Await(new GamePassLoadingStage("pass").LoadAsync(CancellationToken.None));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void The_start_goes_on_whatever_the_device_lacks(int failures)
    {
        var services = new FailingServices(failures);
        HostedServices.Service = services;
        new SceneObject("Dependencies").Add<FirebaseDependencyChecker>();
        Assert.True(_host.RunUntil(() => Scenes.Active.Name == "scene_loading", TimeSpan.FromSeconds(2)));
        // With no failures the first check reports a missing permission, the repair follows, and
        // the second check gives the same answer, so that status stays. With four, each attempt
        // throws, the checker gives up after the fourth and settles on UnavailableOther. The
        // loading scene comes up in both cases.
        Assert.Equal(
            (failures == 0 ? 1 : 4, failures == 0 ? DependencyStatus.UnavailablePermission : DependencyStatus.UnavailableOther),
            (services.Attempts, FirebaseDependencyChecker.dependencyStatus));
    }

    private static BootLoadingException Boot(Exception cause) => new("Boot error at Stage", cause, "{}");

    private sealed class FailingServices(int failures) : IHostedServices
    {
        private bool _isRepaired;

        public int Attempts { get; private set; }

        // Asked again after the repair, which doesn't help.
        public Task<DependencyStatus> CheckDependenciesAsync()
        {
            // After the repair the counter is skipped, so Attempts holds only the checks made
            // before it. The exception leaves the call directly and not through the returned task.
            if (!_isRepaired && ++Attempts <= failures) throw new IOException("away");
            return Task.FromResult(DependencyStatus.UnavailablePermission);
        }

        public Task FixDependenciesAsync()
        {
            _isRepaired = true;
            return Task.CompletedTask;
        }

        public Task InitializeAsync(string environment) => Task.CompletedTask;
    }
}
