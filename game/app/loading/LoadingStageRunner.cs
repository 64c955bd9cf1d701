using Core.Utils;
using Server;

namespace Core.Loading;

/// <summary>
/// Runs its stages one after the other, in the order in which they were registered. The first failure ends the run:
/// all stages are unloaded, and the caller gets the failure.
/// </summary>
public class LoadingStageRunner(CancellationTokenSource? cancellationTokenSource = null) : IDisposable
{
    private readonly List<LoadingStage> _loadingStages = [];
    private int _loadingStagesComplete;
    private Task? _loadingTask;

    /// <summary>Told the progress of the whole sequence in percent, in which all stages weigh the same, and the stage that runs.</summary>
    public event Action<float, LoadingStage>? OnLoadingStageProgress;

    /// <summary>Cancels this run, and whatever else shares it.</summary>
    protected CancellationTokenSource CancellationSource { get; } = cancellationTokenSource ?? new CancellationTokenSource();

    public void Dispose()
    {
        CancellationSource.Dispose();
        GC.SuppressFinalize(this);
    }

    public virtual LoadingStage RegisterLoadingStage(LoadingStage loadingStage)
    {
        _loadingStages.Add(loadingStage);
        loadingStage.OnLoadProgress += SetLoadingRunnerProgress;
        return loadingStage;
    }

    /// <summary>Runs all stages, from the first one on.</summary>
    public virtual Task LoadAsync() => _loadingTask = RunLoadingStages();

    /// <summary>Ends the run at its next step and waits for that, however it ends.</summary>
    public async Task CancelAsync()
    {
        CancellationSource.Cancel();
        if (_loadingTask is null) return;
        try
        {
            await _loadingTask;
        }
        catch (Exception)
        {
            // Whoever started the run hears of it.
        }
    }

    /// <summary>Unloads every stage, also those that never ran. What fails is reported.</summary>
    public async Task UnloadAsync()
    {
        foreach (LoadingStage stage in _loadingStages)
        {
            try
            {
                await stage.UnloadAsync();
            }
            catch (TaskCanceledException)
            {
                // It was still loading.
            }
            catch (Exception failure)
            {
                Debug.LogException(failure);
            }
        }
    }

    protected internal virtual async Task RunLoadingStage(LoadingStage loadingStage, CancellationToken cancellationToken)
    {
        ThrowIfCancellationRequested(cancellationToken, loadingStage);
        SetLoadingRunnerProgress(0, loadingStage);
        try
        {
            await loadingStage.LoadAsync(cancellationToken);
        }
        catch (Exception failure) when (failure is not HTTPRequestUpdateRequiredException)
        {
            await HandleException(failure, loadingStage);
        }
        ThrowIfCancellationRequested(cancellationToken, loadingStage);
        HandleStageComplete(loadingStage, cancellationToken);
    }

    protected internal virtual void HandleStageComplete(LoadingStage loadingStage, CancellationToken cancellationToken)
    {
        SetLoadingRunnerProgress(100, loadingStage);
        ThrowIfCancellationRequested(cancellationToken, loadingStage);
    }

    protected internal virtual void ThrowIfCancellationRequested(CancellationToken cancellationToken, LoadingStage loadingStage) =>
        cancellationToken.ThrowIfCancellationRequested();

    /// <summary>Decides what becomes of a stage's failure: if nothing is thrown here, the stage counts as done.</summary>
    protected internal virtual Task HandleException(Exception exception, LoadingStage loadingStage) => Task.FromException(exception);

    private async Task RunLoadingStages()
    {
        Trace("");
        _loadingStagesComplete = 0;
        CancellationToken cancellation = CancellationSource.Token;
        try
        {
            // A stage may register further ones.
            for (; _loadingStagesComplete < _loadingStages.Count; _loadingStagesComplete++)
            {
                LoadingStage stage = _loadingStages[_loadingStagesComplete];
                Trace(":" + stage.Name);
                await RunLoadingStage(stage, cancellation);
            }
            Trace(":COMP");
        }
        catch (Exception failure)
        {
            Trace(":EXC" + failure.Message);
            await UnloadAsync();
            throw;
        }
    }

    private void SetLoadingRunnerProgress(float progress, LoadingStage loadingStage)
    {
        CancellationSource.Token.ThrowIfCancellationRequested();
        float count = _loadingStages.Count;
        float overall = _loadingStagesComplete / count * 100 + progress / count;
        Debug.Log($"OnLoadingStageProgress {overall}");
        OnLoadingStageProgress?.Invoke(overall, loadingStage);
    }

    private static void Trace(string step) => SmartLogger.Log("LoadMgr:BoLo:RuLoSt" + step, SmartLoggerTags.LOAD_SPIKE);
}
