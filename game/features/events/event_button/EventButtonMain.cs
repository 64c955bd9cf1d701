using Veltrane;

namespace UI.EventButton;

/// <summary>The way into timed events. It stays hidden until they come.</summary>
[Unfinished("it stays hidden")]
public class EventButtonMain : Component
{
    public void Initialize(DependencyContainer container) => Object.SetActive(false);
}
