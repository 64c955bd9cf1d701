using Features.Cards;
using Veltrane;

namespace UI;

/// <summary>Holds the cards of one row of the grid while it is in view.</summary>
public class CardRowCell : Component
{
    private readonly List<UpgradeableCurrencyCard> _activeCards = [];

    public List<UpgradeableCurrencyCard> GetActiveCards() => _activeCards;

    /// <summary>Shows the cards up to the first gap. One that fits none of the types is left out.</summary>
    public void ApplyData(IReadOnlyList<ICurrency?> cardsInRow, List<CardScrollViewTypes> cardTypes, CardObjectPool pool)
    {
        foreach (IUpgradeableCurrency currency in cardsInRow.TakeWhile(entry => entry is not null).Cast<IUpgradeableCurrency>())
        {
            if (cardTypes.Find(type => currency.ContainsTagOrRarity(type.tag)) is { } type) Show(pool.GetCard(type.tag, type.cardTemplate), currency);
        }
    }

    /// <summary>A row that leaves the view frees its cards.</summary>
    public void OnChangedVisibility(bool visible)
    {
        if (visible) return;
        CardObjectPool.Disable(_activeCards);
        _activeCards.Clear();
    }

    private void Show(UpgradeableCurrencyCard card, IUpgradeableCurrency currency)
    {
        card.Object.Name = currency.upgradeableId;
        card.Node.SetParent(Node, keepWorldPlace: false);
        card.Node.SetAsLastSibling();
        _activeCards.Add(card);
        card.Initialize(currency, new CharacterCardOptions { forceUpdateStateToHidden = true });
        card.Anchor ??= card.Object.Add<Anchor>();
        card.Anchor.Name = currency.upgradeableId;
    }
}
