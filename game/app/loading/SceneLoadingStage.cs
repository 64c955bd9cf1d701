using System.Collections;
using Core.Analytics;
using Core.Utils;

namespace Core.Loading;

/// <summary>Loads a scene beside those that are there, then moves everything into it.</summary>
public class SceneLoadingStage(string name, string sceneName, CoroutineRunner coroutineRunner) : LoadingStage(name)
{
    private TaskCompletionSource<Scene> _loadSceneTask = new();
    private Action? _stop;

    public override Task LoadAsync(CancellationToken cancellationToken)
    {
        _loadSceneTask = new TaskCompletionSource<Scene>();
        _stop = coroutineRunner.RunCoroutine(LoadScene());
        return _loadSceneTask.Task;
    }

    public override Task UnloadAsync()
    {
        Scenes.Loaded -= OnSceneLoaded;
        _stop?.Invoke();
        return base.UnloadAsync();
    }

    private IEnumerator LoadScene()
    {
        Scenes.Loaded += OnSceneLoaded;
        SceneLoading loading = Scenes.Load(sceneName, additive: true);
        while (!loading.IsDone)
        {
            if (!TellProgress(loading.Progress * 100)) yield break;
            yield return null;
        }
        if (loading.Task.Exception is { } failure) _loadSceneTask.TrySetException(failure.InnerExceptions);
    }

    /// <summary>False when the sequence was cancelled. The scene comes nevertheless, and the sequence ends then.</summary>
    private bool TellProgress(float progress)
    {
        try
        {
            SetProgress(progress);
            return true;
        }
        catch (OperationCanceledException)
        {
            return false;
        }
    }

    private void OnSceneLoaded(Scene scene, bool additive)
    {
        if (scene.Name != sceneName) return;
        LoadingAnalytics.Instance.CompleteStep("load_main_scene");
        Scenes.Loaded -= OnSceneLoaded;
        Scenes.Merge(Scenes.Active, into: scene);
        Scenes.Active = scene;
        _loadSceneTask.TrySetResult(scene);
    }
}
