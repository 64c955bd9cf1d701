namespace Core.Utils;

/// <summary>Turns calls that answer through a callback into tasks, and tries failing tasks again.</summary>
public static class AsyncUtils
{
    /// <summary>The task ends with what the callback's function is given.</summary>
    public static Task<T> ToAsync<T>(Action<Action<T>> callback) =>
        Start<T>(source => callback(source.SetResult));

    public static Task<(T1, T2)> ToAsync<T1, T2>(Action<Action<T1, T2>> callback) =>
        Start<(T1, T2)>(source => callback((first, second) => source.SetResult((first, second))));

    /// <summary>The task tells which of the two functions was called.</summary>
    public static Task<T> ToAsync<T>(Action<Action, Action> callback, T onFirst, T onSecond) =>
        Start<T>(source => callback(() => source.SetResult(onFirst), () => source.SetResult(onSecond)));

    public static Task<(T, U?)> ToAsync<T, U>(Action<Action, Action<U>> callback, T onFirst, T onSecond) =>
        Start<(T, U?)>(source => callback(() => source.SetResult((onFirst, default)), value => source.SetResult((onSecond, value))));

    public static Task<(T, U?)> ToAsync<T, U>(Action<Action<U>, Action> callback, T onFirst, T onSecond) =>
        Start<(T, U?)>(source => callback(value => source.SetResult((onFirst, value)), () => source.SetResult((onSecond, default))));

    /// <summary>Tries once and then up to <paramref name="maxRetries"/> times more; fails with the last error.</summary>
    public static async Task<T> Retry<T>(Func<Task<T>> attempt, int maxRetries, float delayBetweenRetries, string errorMessage)
    {
        var lastError = new Exception($"Attempted {errorMessage}, but exceeded max retries! No error found");
        for (int retries = 0; retries <= maxRetries; retries++)
        {
            try
            {
                return await attempt();
            }
            catch (Exception exception) when (exception is not OperationCanceledException)
            {
                lastError = exception;
                Debug.LogError(exception);
            }
            await Clock.Delay(TimeSpan.FromSeconds(delayBetweenRetries));
        }
        throw lastError;
    }

    /// <summary>Tries until an attempt succeeds or fails with an error that the condition rejects.</summary>
    public static async Task<object?> RetryForever<T>(Func<Task<T>> attempt, float delayBetweenRetries, Predicate<Exception> retryCondition)
    {
        while (true)
        {
            try
            {
                return await attempt();
            }
            catch (Exception exception) when (exception is not OperationCanceledException && retryCondition(exception))
            {
                Debug.LogException(exception);
            }
            await Clock.Delay(TimeSpan.FromSeconds(delayBetweenRetries));
        }
    }

    private static Task<T> Start<T>(Action<TaskCompletionSource<T>> call)
    {
        var source = new TaskCompletionSource<T>();
        try
        {
            call(source);
        }
        catch (Exception exception)
        {
            source.TrySetException(exception);
        }
        return source.Task;
    }
}
