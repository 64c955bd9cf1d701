using Core;

namespace UI;

/// <summary>Says how many of all businesses' cards the player has found.</summary>
public class RenovateHeaderPanel : Component
{
    [Authored]
    private Label _cardCountDisplay = null!;

    private EntityStats _entityStats = null!;

    public void Initialize(EntityStats stats)
    {
        _entityStats = stats;
        Refresh();
    }

    public void Refresh() => _cardCountDisplay.Text = $"{_entityStats.AllGeneratorCards.Count(card => card.obtained)}/{_entityStats.AllGeneratorCards.Count}";
}
