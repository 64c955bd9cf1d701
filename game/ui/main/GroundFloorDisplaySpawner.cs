namespace UI;

/// <summary>The ground floor of the stage map, as far as the model reaches it.</summary>
public class GroundFloorDisplaySpawner : Component
{
    /// <summary>What is tapped to see the trade on offer; null while no map is there.</summary>
    public static Button? TradeButton
    {
        get => ProcessState.Of<Published>().TradeButton;
        set => ProcessState.Of<Published>().TradeButton = value;
    }

    private sealed class Published
    {
        public Button? TradeButton;
    }
}
