/*
 * Pins down the rules of LoadingStageRunner: order, progress, failure, cancellation, nested
 * runners and the one exception that can't be swallowed. Stage builds test stages that write their
 * name into the shared _history when they load, and the name with a minus sign when they unload.
 * Comparing that list shows which stages ran, which were unloaded and in what order.
 */
using Core.Loading;
using Core.LoadingSequence;
using Server;

namespace Tests.Shell;

public sealed class LoadingStageRunnerTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly List<string> _history = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Stages_run_in_order_and_weigh_the_same()
    {
        var runner = new LoadingStageRunner();
        List<(float, string)> progress = [];
        runner.OnLoadingStageProgress += (percent, stage) => progress.Add((percent, stage.Name));
        runner.RegisterLoadingStage(Stage("first", stage => stage.SetProgress(50)));
        // One that is registered while the list runs still gets its turn, and from then on counts.
        runner.RegisterLoadingStage(Stage("second", _ => runner.RegisterLoadingStage(Stage("late"))));

        _host.Await(runner.LoadAsync());

        Assert.Equal(["first", "second", "late"], _history);
        // With two stages each is worth 50, so the first at half gives 25. When the second
        // registers a third, each is worth a third: the second starts at 50 and ends at about
        // 66.7, where the late one begins. The floats are compared exactly, so writing a sum in
        // another way can break the match.
        Assert.Equal(
            [(0, "first"), (25, "first"), (50, "first"), (50, "second"), (1 / 3f * 100 + 100 / 3f, "second"), (2 / 3f * 100, "late"), (100, "late")],
            progress);
    }

    [Fact]
    public void A_failure_ends_the_run_and_unloads_every_stage()
    {
        var runner = new LoadingStageRunner();
        runner.RegisterLoadingStage(Stage("first"));
        runner.RegisterLoadingStage(Stage("second", _ => throw new InvalidDataException("broken")));
        // The third and fourth stages never load but are unloaded all the same. One failing unload
        // doesn't keep the next from its turn. The IOException is expected in the log, the
        // cancellation isn't.
        runner.RegisterLoadingStage(Stage("third", unload: () => throw new IOException("stuck")));
        runner.RegisterLoadingStage(Stage("fourth", unload: () => throw new TaskCanceledException()));
        _host.Expect("stuck");

        // The caller gets the exception of the stage that failed, not one from the unloading.
        Assert.Throws<InvalidDataException>(() => _host.Await(runner.LoadAsync()));

        Assert.Equal(["first", "second", "-first", "-second", "-third", "-fourth"], _history);
    }

    [Fact]
    public void Cancelling_ends_the_run_at_its_next_step()
    {
        var runner = new LoadingStageRunner();
        var gate = new TaskCompletionSource();
        runner.RegisterLoadingStage(Stage("slow", waitFor: gate.Task));
        runner.RegisterLoadingStage(Stage("next"));
        Task run = runner.LoadAsync();

        Task cancelling = runner.CancelAsync();
        _host.Step();
        // Cancelling doesn't cut off a running stage. The stage ignores its token, so the
        // cancellation stays open until the gate lets it finish.
        Assert.False(cancelling.IsCompleted);
        gate.SetResult();
        _host.Await(cancelling);

        Assert.True(run.IsCanceled);
        // The next stage is never loaded, yet it is unloaded together with the slow one.
        Assert.Equal(["slow", "-slow", "-next"], _history);
    }

    [Fact]
    public void A_sub_runner_lends_its_stages_to_its_parent()
    {
        var parent = new ForgivingRunner();
        parent.RegisterLoadingStage(Stage("before"));
        // The child's stage takes its place in the parent's list at the moment of registration,
        // between the two others.
        var child = new LoadingStageSubRunner(parent, null);
        child.RegisterLoadingStage(Stage("inside", _ => throw new IOException()));
        parent.RegisterLoadingStage(Stage("after"));

        // Loading the child runs nothing by itself. The stage runs with the parent, whose
        // HandleException also deals with its failure, so the last stage still gets its turn.
        _host.Await(child.LoadAsync());
        Assert.Empty(_history);
        _host.Await(parent.LoadAsync());

        Assert.Equal(["before", "inside", "after"], _history);
    }

    [Fact]
    public void The_demand_for_an_update_reaches_the_caller_unchanged()
    {
        // Even a runner that forgives everything can't hold this exception back.
        var runner = new ForgivingRunner();
        runner.RegisterLoadingStage(Stage("session", _ => throw new HTTPRequestUpdateRequiredException("/session", 200, "", null)));

        Assert.Throws<HTTPRequestUpdateRequiredException>(() => _host.Await(runner.LoadAsync()));
    }

    private TestStage Stage(string name, Action<LoadingStage>? work = null, Action? unload = null, Task? waitFor = null) =>
        new(name, _history, work, unload, waitFor ?? Task.CompletedTask);

    private sealed class TestStage(string name, List<string> history, Action<LoadingStage>? work, Action? unload, Task waitFor) : LoadingStage(name)
    {
        public override async Task LoadAsync(CancellationToken cancellationToken)
        {
            // The name is written before the wait and the work, so a stage that hangs or throws
            // still shows that it was started.
            history.Add(Name);
            await waitFor;
            work?.Invoke(this);
        }

        public override Task UnloadAsync()
        {
            history.Add("-" + Name);
            unload?.Invoke();
            return base.UnloadAsync();
        }
    }

    /// <summary>Takes every failure for a success.</summary>
    private sealed class ForgivingRunner : LoadingStageRunner
    {
        /// <summary>
        /// A task that completes without throwing tells the runner to carry on with the next stage.
        /// </summary>
        protected internal override Task HandleException(Exception exception, LoadingStage loadingStage) => Task.CompletedTask;
    }
}
