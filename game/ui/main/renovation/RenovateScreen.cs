namespace UI.Screens;

/// <summary>Where businesses are upgraded. There is no template of it yet.</summary>
[Unfinished("the panels of the businesses")]
public class RenovateScreen : GameScreen
{
    /// <summary>The card that the screen was last asked to scroll to.</summary>
    public string? AnchorCardId { get; private set; }

    public void JumpToAnchor(string cardId, Action? onComplete = null)
    {
        AnchorCardId = cardId;
        onComplete?.Invoke();
    }
}
