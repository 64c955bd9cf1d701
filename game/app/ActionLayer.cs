using Veltrane;

namespace Core;

/// <summary>Passes on to the screens what happens in the model.</summary>
public class ActionLayer : Component
{
    /// <summary>The player bought a time skip. It is raised before the model hears of the skip.</summary>
    public Action<TimeSkipEvent>? OnTimeSkipPurchased;
}
