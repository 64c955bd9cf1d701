using System.Runtime.CompilerServices;

namespace Lantern;

/// <summary>A scene on its way in or out.</summary>
public sealed class SceneLoading : Wait
{
    private readonly TaskCompletionSource<Scene> _done = new();

    internal SceneLoading() { }

    public bool IsDone => _done.Task.IsCompleted;

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; internal set; }

    /// <summary>Ends with the scene, or with the failure that kept it from loading.</summary>
    public Task<Scene> Task => _done.Task;

    public override bool IsOver => IsDone;

    public TaskAwaiter<Scene> GetAwaiter() => _done.Task.GetAwaiter();

    internal void Finish(Scene scene)
    {
        Progress = 1;
        _done.SetResult(scene);
    }

    internal void Fail(Exception e) => _done.SetException(e);
}
