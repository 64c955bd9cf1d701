using Core.Loading.BootLoading.LoadingStages;
using Core.LoadingSequence;
using Core.LoadingSequence.LoadingSequenceEntities;
using Core.Utils;
using Veltrane;

namespace Core.Loading.BootLoading;

/// <summary>Starts the game: from the main scene over sign-in and content to the running stage.</summary>
public class BootLoader(CoroutineRunner coroutineRunner, CancellationTokenSource? cancellationTokenSource)
    : LoadingStageRunner(cancellationTokenSource)
{
    private const int MaxRetries = 3;
    private const int DelayBetweenRetriesMs = 200;

    private ILoadingSequenceMonitor _loadingMonitor = null!;

    /// <param name="dependencyContainer">The services of loading itself.</param>
    public void Initialize(DependencyContainer dependencyContainer)
    {
        _loadingMonitor = dependencyContainer.Resolve<ILoadingSequenceMonitor>();
        SmartLogger.Log("BootLoad:Step:0:ChFBD", SmartLoggerTags.LOAD_SPIKE);
        RegisterLoadingStage(new SceneLoadingStage("main_scene_loading_stage", "scene_main", coroutineRunner));
        RegisterLoadingStage(new ConsentFormLoadingStage("GDPR_user_consent_form"));
        RegisterLoadingStage(new RemoteConfigLoadingStage("remote_config_loading_stage"));
        RegisterLoadingStage(new ServerRemoteConfigLoadingStage("server_remote_config_loading_stage"));
        RegisterLoadingStage(new FirebaseAuthLoadingStage("main_firebase_user_auth_loading_stage", MaxRetries, DelayBetweenRetriesMs));
        RegisterLoadingStage(new FirebaseMessagingLoadingStage("main_firebase_messaging_loading_stage", MaxRetries, DelayBetweenRetriesMs));
        // Made only here: it puts the stages of its own sequence into this list.
        RegisterLoadingStage(new MainAssetLoadingStage("main_asset_loading_stage", this, coroutineRunner, CancellationSource));
        RegisterLoadingStage(new StartGameLoadingStage("start_loading_game_stage"));
        RegisterLoadingStage(new GarbageCollectLoadingStage("garbage_collect_loading_stage"));
    }

    public override LoadingStage RegisterLoadingStage(LoadingStage loadingStage)
    {
        Report(loadingStage, LoadingStageStatus.Registered);
        return base.RegisterLoadingStage(loadingStage);
    }

    protected internal override Task RunLoadingStage(LoadingStage loadingStage, CancellationToken cancellationToken)
    {
        Report(loadingStage, LoadingStageStatus.Started);
        return base.RunLoadingStage(loadingStage, cancellationToken);
    }

    protected internal override void HandleStageComplete(LoadingStage loadingStage, CancellationToken cancellationToken)
    {
        Report(loadingStage, LoadingStageStatus.Succeed);
        base.HandleStageComplete(loadingStage, cancellationToken);
    }

    protected internal override void ThrowIfCancellationRequested(CancellationToken cancellationToken, LoadingStage loadingStage)
    {
        try
        {
            base.ThrowIfCancellationRequested(cancellationToken, loadingStage);
        }
        catch (OperationCanceledException cancellation)
        {
            Report(loadingStage, LoadingStageStatus.Canceled, cancellation);
            throw;
        }
    }

    protected internal override Task HandleException(Exception exception, LoadingStage loadingStage)
    {
        // What a stage fails with because the start was abandoned is no error. When the scenes go, it may hear of that first.
        if (Scenes.AreLeaving || !coroutineRunner.Exists() || !coroutineRunner.Object.Scene.IsLoaded) CancellationSource.Cancel();
        ThrowIfCancellationRequested(CancellationSource.Token, loadingStage);
        Report(loadingStage, LoadingStageStatus.Failed, exception);
        return base.HandleException(
            new BootLoadingException($"Boot error at {loadingStage}", exception, _loadingMonitor.GetSerializedState()), loadingStage);
    }

    private void Report(LoadingStage stage, LoadingStageStatus status, Exception? exception = null) =>
        _loadingMonitor.UpdateStatus(stage, status, this, exception);
}
