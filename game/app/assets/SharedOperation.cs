using System.Collections;

namespace Services.AssetBundles;

/// <summary>One thing that a handle does: shared by everybody who asks while it runs and after it has succeeded.</summary>
internal sealed class SharedOperation<T>(
    Func<IEnumerator, Action?> runRoutine, string name, Func<IProgress<float>, CancellationToken, Task<T>> work, Action<float>? tellProgress = null)
{
    private TaskCompletionSource<T>? _result;
    private CancellationTokenSource? _cancellation;
    private Action? _stop;

    public Task<T> Run()
    {
        if (_result?.Task is { } known && (!known.IsCompleted || known.IsCompletedSuccessfully)) return known;
        Release();
        var result = _result = new TaskCompletionSource<T>();
        _cancellation = new CancellationTokenSource();
        Action? stop = runRoutine(Steps(result, _cancellation));
        if (_result == result) _stop = stop;
        // Where no routine runs, nobody would ever bring the result.
        if (stop is null) result.TrySetCanceled();
        return result.Task;
    }

    /// <summary>Stops it and forgets the result.</summary>
    public void Release()
    {
        (Action? stop, CancellationTokenSource? cancellation, TaskCompletionSource<T>? result) = (_stop, _cancellation, _result);
        (_stop, _cancellation, _result) = (null, null, null);
        stop?.Invoke();
        cancellation?.Cancel();
        result?.TrySetCanceled();
    }

    private IEnumerator Steps(TaskCompletionSource<T> result, CancellationTokenSource cancellation)
    {
        var progress = new LatestProgress();
        Task<T> task = PlatformWork.Run(name, () => work(progress, cancellation.Token));
        while (!task.IsCompleted)
        {
            if (!Tell(progress.Value))
            {
                cancellation.Cancel();
                result.TrySetCanceled();
                yield break;
            }
            yield return null;
        }
        result.TrySetFromTask(task);
    }

    /// <summary>A listener that fails, as one does whose loading was cancelled, ends the operation.</summary>
    private bool Tell(float progress)
    {
        try
        {
            tellProgress?.Invoke(progress);
            return true;
        }
        catch (Exception failure)
        {
            if (failure is not OperationCanceledException) Debug.LogException(failure);
            return false;
        }
    }

    private sealed class LatestProgress : IProgress<float>
    {
        private float _value;

        public float Value => Volatile.Read(ref _value);

        public void Report(float value) => Volatile.Write(ref _value, value);
    }
}
