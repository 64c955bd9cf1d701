using Core.Utils;

namespace Features.GamePass;

/// <summary>Hands the engine's frames and notices on to the pass's services, which are no components. It outlives the scenes.</summary>
public class UpdateEventProvider : SceneObjectSingleton<UpdateEventProvider>
{
    public event Action? UpdateEvent;

    public event Action? OnQuitingEvent;

    public event Action? OnGoForegroundEvent;

    public event Action? OnGoBackgroundEvent;

    public event Action? OnDestroyEvent;

    protected override void OnFrame() => UpdateEvent?.Invoke();

    protected override void OnAppQuit() => OnQuitingEvent?.Invoke();

    protected override void OnAppFocused(bool focused) => (focused ? OnGoForegroundEvent : OnGoBackgroundEvent)?.Invoke();

    protected override void OnDestroyed()
    {
        UpdateEvent = null;
        OnDestroyEvent?.Invoke();
    }
}
