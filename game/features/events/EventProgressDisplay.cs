using Veltrane;

namespace UI;

/// <summary>Will show how far the player is in a timed event. There is no template of it yet.</summary>
[Unfinished("milestones and their progress")]
public class EventProgressDisplay : Component
{
    public DependencyContainer? Services { get; private set; }

    public void Initialize(DependencyContainer container) => Services = container;
}
