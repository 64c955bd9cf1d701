namespace Core;

/// <summary>Lets outside services, which answer on threads of their own, call back on the main thread. Outlives the scenes.</summary>
public class MainThreadDispatcher : Component
{
    private readonly Queue<Action> _actions = new();

    /// <summary>Null until a scene has brought the first one.</summary>
    public static MainThreadDispatcher? Instance
    {
        get => ProcessState.Of<State>().Instance;
        private set => ProcessState.Of<State>().Instance = value;
    }

    /// <summary>Runs the action in the next frame hook, together with what it enqueues itself.</summary>
    public void Enqueue(Action action)
    {
        lock (_actions) _actions.Enqueue(action);
    }

    /// <summary>Runs the action at the start of the next frame, even while the program is paused.</summary>
    public static void RunInMainThread(Action action) => MainThread.Post(action);

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            Object.Destroy();
            return;
        }
        Debug.Log("MainThreadDispatcher init");
        Instance = this;
        Object.KeepBetweenScenes();
    }

    protected override void OnFrame()
    {
        lock (_actions)
        {
            while (_actions.TryDequeue(out Action? action)) action();
        }
    }

    private sealed class State
    {
        public MainThreadDispatcher? Instance;
    }
}
