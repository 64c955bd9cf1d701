namespace UI;

/// <summary>The ground floor of the stage map, as far as the model reaches it.</summary>
public class GroundFloorDisplaySpawner : Component
{
    /// <summary>What is tapped to see the trade on offer; null while no map is there.</summary>
    public static MapButton? TradeButton
    {
        get => ProcessState.Of<Published>().TradeButton;
        set => ProcessState.Of<Published>().TradeButton = value;
    }

    private sealed class Published
    {
        public MapButton? TradeButton;
    }
}

/// <summary>An object of the map and what happens when it is tapped.</summary>
public sealed record MapButton(SceneObject Object, Signal Clicked);
