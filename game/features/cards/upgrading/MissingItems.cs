using System.Numerics;
using Core;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>What the player lacked for a card's next level at one moment, in whole pieces, and its price in hard currency.</summary>
internal sealed class MissingItems
{
    private readonly IUpgradeableCurrency _card;
    private readonly DependencyContainer _container;
    private readonly EntityStats _stats;

    /// <param name="requirements">First the cards, then the soft currency.</param>
    public MissingItems(IUpgradeableCurrency card, UpgradeRequirement[] requirements, DependencyContainer container)
    {
        (_card, _container, _stats) = (card, container, container.Resolve<EntityStats>());
        Cards = ShortOf(requirements[0]);
        Currency = requirements.Length > 1 ? ShortOf(requirements[1]) : null;
    }

    /// <summary>Null when there are enough, like <see cref="Currency"/>.</summary>
    public Item? Cards { get; }

    public Item? Currency { get; }

    public bool IsNothing => Cards is null && Currency is null;

    public double TotalCost => (Cards?.Cost ?? 0) + (Currency?.Cost ?? 0);

    /// <summary>Buys what is missing and raises the card. Who can't pay is shown where to get more, and nothing changes.</summary>
    public void BuyAndUpgrade()
    {
        if (_stats.HardCurrencyAmount < TotalCost)
        {
            _container.Resolve<ScreenManager>().ShowModal<GetMoreCurrencyModal>(forceToTopOfQueue: false)?.Initialize(_stats.HardCurrency!);
            return;
        }
        string source = $"{_card.upgradeableId}_upgrade_lvl_{_card.currentLevel + 1}_missing_resources";
        Grant(Cards, source);
        Grant(Currency, source);
        if (!IsNothing) _stats.RemoveCurrencyAmount(_stats.HardCurrencyId!, TotalCost, source);
        _card.Upgrade(_container.Resolve<IContent>(), _container.Resolve<ISharedContent>(), TotalCost);
    }

    private Item? ShortOf(UpgradeRequirement requirement)
    {
        string id = requirement.requirementId;
        // Rounded down, a fraction would still be missing after the player has paid.
        double count = Math.Ceiling(requirement.requiredAmount - _stats.GetCurrencyAmount(id));
        return count > 0 ? new Item(_stats.GetCurrency(id)!, count, _stats.GetItemCost(id, count).Cost) : null;
    }

    private void Grant(Item? item, string source)
    {
        if (item is not null)
            _stats.AddCurrencyAmount(item.Currency.currencyData.id, item.Count, source, Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);
    }

    public sealed record Item(ICurrency Currency, double Count, double Cost);
}
