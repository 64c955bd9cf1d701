namespace Core.Utils;

/// <summary>The base of components that exist once: a second one destroys itself with its object.</summary>
public abstract class SceneObjectSingleton<T> : Component where T : SceneObjectSingleton<T>
{
    public static bool Exists() => ProcessState.Of<Holder>().Instance.Exists();

    /// <summary>The registered one, which may have been destroyed meanwhile.</summary>
    public static T? GetInstance() => ProcessState.Of<Holder>().Instance;

    protected override void OnCreated()
    {
        if (Exists())
        {
            Debug.LogWarning($"Trying to create new instance of singleton type: {typeof(T).FullName} on {Object.Name}");
            Object.Destroy();
            return;
        }
        ProcessState.Of<Holder>().Instance = (T)this;
    }

    private sealed class Holder
    {
        public T? Instance;
    }
}
