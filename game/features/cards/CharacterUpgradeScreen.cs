namespace UI.Screens;

/// <summary>Where characters and collectors are upgraded. There is no template of it yet.</summary>
[Unfinished("the grid of cards")]
public class CharacterUpgradeScreen : GameScreen
{
    /// <summary>The card that the screen was last asked to scroll to.</summary>
    public string? AnchorCardId { get; private set; }

    public void JumpToAnchor(string characterCardId) => AnchorCardId = characterCardId;
}
