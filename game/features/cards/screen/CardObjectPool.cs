using Features.Cards;

namespace UI;

/// <summary>Keeps every view of a card that the grid ever needed, by kind. One is free while its own object is switched off.</summary>
public class CardObjectPool
{
    private readonly Dictionary<string, List<UpgradeableCurrencyCard>> _cards = [];

    /// <summary>Frees these views.</summary>
    public static void Disable(List<UpgradeableCurrencyCard>? cards) => cards?.ForEach(card => card.Object.SetActive(false));

    /// <summary>A free view of that kind, or a new one. Initializing it takes it.</summary>
    public UpgradeableCurrencyCard GetCard(string tag, Template template)
    {
        if (!_cards.TryGetValue(tag, out List<UpgradeableCurrencyCard>? kind)) _cards[tag] = kind = [];
        if (kind.Find(card => !card.Object.Active) is { } free) return free;
        kind.Add(template.Create<UpgradeableCurrencyCard>(active: false));
        return kind[^1];
    }
}
