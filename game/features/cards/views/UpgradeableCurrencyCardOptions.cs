namespace Features.Cards;

/// <summary>How a screen wants a card shown.</summary>
public class UpgradeableCurrencyCardOptions;

public class CharacterCardOptions : UpgradeableCurrencyCardOptions
{
    /// <summary>Shows the face even of somebody whom the player hasn't met.</summary>
    public bool forceUnlocked;
    public bool showNotificationIcon = true;
    public bool showNewIcon = true;

    /// <summary>The level and the way to the next one.</summary>
    public bool showRequirements = true;

    /// <summary>Whether a tap leads to upgrading, or only tells about the card.</summary>
    public bool upgradeModalEnabled = true;

    /// <summary>What a tap does instead of opening a dialog.</summary>
    public Action? clickAction;

    /// <summary>Set by the card.</summary>
    public SceneObject? rootContainer;

    /// <summary>Builds the view anew even when the state stays.</summary>
    public bool forceUpdateStateToHidden;
}

public class CollectorCardOptions : CharacterCardOptions;

public class GeneratorCardOptions : UpgradeableCurrencyCardOptions
{
    public bool showNotificationIcon = true;
    public bool showRequirements = true;
    public Action? clickAction;
}
