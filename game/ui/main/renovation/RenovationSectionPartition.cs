namespace UI;

/// <summary>Opens a part of the businesses' list.</summary>
public class RenovationSectionPartition : Component
{
    [Authored]
    private Label _subtitleDisplay = null!;

    public void Initialize(string subtitle) => _subtitleDisplay.Text = subtitle.ToUpperInvariant();
}
