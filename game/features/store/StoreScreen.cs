namespace UI.Screens;

/// <summary>Where the player shops. There is no template of it yet.</summary>
[Unfinished("its sections and tiles")]
public class StoreScreen : GameScreen
{
    public enum StoreAnchors
    {
        TimerCards = 0,
        Coolers = 1,
        TimerCooler = 2,
        TimeSkip = 3,
        BuyUpgradeCurrency = 4,
        BuyHardCurrency = 5,
        AdTicketsCurrency = 6,
    }

    /// <summary>The section that the screen was last asked to scroll to.</summary>
    public StoreAnchors? Anchor { get; private set; }

    public void JumpToAnchor(StoreAnchors anchor) => Anchor = anchor;
}
