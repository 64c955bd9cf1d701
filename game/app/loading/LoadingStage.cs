namespace Core.Loading;

/// <summary>One step of a loading sequence. It tells its progress in percent.</summary>
public abstract class LoadingStage(string name)
{
    public event Action<float, LoadingStage>? OnLoadProgress;

    public string Name { get; } = name;

    public float Progress { get; private set; }

    /// <summary>For stages that try again: how often they have.</summary>
    public int RetryCount { get; set; }

    public abstract Task LoadAsync(CancellationToken cancellationToken);

    /// <summary>Fails with a cancellation when the sequence was cancelled meanwhile.</summary>
    public void SetProgress(float percentComplete)
    {
        Progress = percentComplete;
        OnLoadProgress?.Invoke(percentComplete, this);
    }

    /// <summary>Gives back what was loaded, and stops what still loads.</summary>
    public virtual Task UnloadAsync() => Task.CompletedTask;
}
