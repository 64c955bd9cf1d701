using Veltrane;

namespace Core;

/// <summary>Passes on to the screens what happens in the model.</summary>
public class ActionLayer : Component
{
    /// <summary>The player bought a time skip. It is raised before the model hears of the skip.</summary>
    public Action<TimeSkipEvent>? OnTimeSkipPurchased;

    /// <summary>A business now runs by itself.</summary>
    public Action<AutomateGeneratorAction>? OnAutomateGeneratorAction;

    /// <summary>The player took a goal's reward.</summary>
    public Action<ClaimGoalAction>? OnGoalComplete;
}
