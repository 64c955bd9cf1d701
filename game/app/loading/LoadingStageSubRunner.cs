using Core.Loading;

namespace Core.LoadingSequence;

/// <summary>
/// Puts its stages into another runner's list, at the place where that one stands while this is made.
/// Its own run has nothing left to do.
/// </summary>
public class LoadingStageSubRunner(LoadingStageRunner parentRunner, CancellationTokenSource? cancellationTokenSource)
    : LoadingStageRunner(cancellationTokenSource)
{
    public override LoadingStage RegisterLoadingStage(LoadingStage loadingStage) => parentRunner.RegisterLoadingStage(loadingStage);

    protected internal override void HandleStageComplete(LoadingStage loadingStage, CancellationToken cancellationToken) =>
        parentRunner.HandleStageComplete(loadingStage, cancellationToken);

    protected internal override void ThrowIfCancellationRequested(CancellationToken cancellationToken, LoadingStage loadingStage) =>
        parentRunner.ThrowIfCancellationRequested(cancellationToken, loadingStage);

    protected internal override Task HandleException(Exception exception, LoadingStage loadingStage) =>
        parentRunner.HandleException(exception, loadingStage);
}
