using System.Numerics;
using Extensions;
using UI;
using Veltrane;

namespace Tests.Model.Economy;

/// <summary>What a town trades in: currencies with their tags, cards, collectors and rewards.</summary>
internal static class TownGoods
{
    private static readonly RarityData Common = new("common", 1);

    /// <summary>A currency that the player isn't offered yet, unless its members say otherwise.</summary>
    public static Currency AddCurrency(this Town town, object members, RarityData? rarity = null, params string[] tags)
    {
        var data = Town.Author<CurrencyData>(members);
        var currency = new Currency(new CurrencyParameters
        {
            currencyData = data,
            currencySavedData = PlayerSaveState.Instance.CurrentSave.CurrencyLookup.DefaultGet(data.id),
            rarityData = rarity ?? Common,
            tagDatas = Array.ConvertAll(tags, tag => new TagData(tag)),
            actionManager = town.Bus,
        });
        town.Currencies.RegisterCurrency(currency);
        return currency;
    }

    public static UpgradeableCurrency AddCard(this Town town, object members, RarityData? rarity = null)
    {
        var data = Town.Author<UpgradeableCurrencyData>(members);
        var card = new UpgradeableCurrency(new UpgradeableCurrencyParameters
        {
            currencyData = data,
            currencySavedData = PlayerSaveState.Instance.CurrentSave.UpgradeableCurrencyLookup.DefaultGet(data.id),
            rarityData = rarity ?? Common,
            actionManager = town.Bus,
            currencyManager = town.Currencies,
        });
        card.currencySavedData.available = true;
        town.Currencies.RegisterCurrency(card);
        return card;
    }

    /// <summary>
    /// A collector that costs 5 fish, pays 3 cash after 20 seconds and then every 60, and has a card for every 10 fish.
    /// </summary>
    public static CollectorEntity AddCollector(this Town town, string id, params UpgradeableCurrencyRequirement[] requirements)
    {
        if (!town.Currencies.CurrencyExists("fish"))
        {
            town.AddCurrency(new { id = "fish", customExchangeValue = 0.1 });
            town.AddReward("collected", Town.Cash, 1);
        }
        town.AddCard(new { id = id + "_card", currencyType = nameof(CurrencyType.CardCollector) });

        var collector = new CollectorEntity(new CollectorEntityParameters
        {
            instanceId = id,
            collectorEntityData = new CollectorEntityData(id, id + "_definition", id + "_balance", true),
            collectorEntitySavedData = PlayerSaveState.Instance.CurrentSave.CollectorLookup.DefaultGet(id),
            collectorData = new CollectorData(id + "_definition", [id + "_card"]),
            collectorBalanceData = new CollectorBalanceData(
                id + "_balance", 5, "fish", requirements, 3, 60, 20, Town.Cash, "collected"),
            currencyManager = town.Currencies,
            economy = new CollectorEconomy(town.Modifiers),
            actionManager = town.Bus,
            timerService = town.Timers,
        });
        collector.Initialize();
        return collector;
    }

    /// <summary>An addition that the listeners hear of, as in play.</summary>
    public static void Gain(this Town town, string id, double amount) =>
        town.Currencies.AddCurrencyAmount(id, amount, "test", Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);

    public static IReward Create(this Town town, IRewardData data) =>
        data.CreateReward(town.Currencies, town.Rewards, town.Bus, town.Content);

    /// <summary>The value after every modifier of the category that concerns the target.</summary>
    public static double Modify<TCategory>(this Town town, string targetId, double value, params IModifier[] excluded)
        where TCategory : IModifierCategoryData
    {
        town.Modifiers.ApplyModifiers<TCategory>(new Target(targetId), ref value, excluded);
        return value;
    }

    /// <summary>What the bus tells about the currency from now on: "amount source" or "obtained source".</summary>
    public static List<string> Listen(this Town town, ICurrency currency)
    {
        List<string> heard = [];
        town.Bus.SubscribeEventListener<CurrencyChangedEvent>(
            changed => heard.Add($"{changed.difference} {changed.source}"), currency);
        town.Bus.SubscribeEventListener<CurrencyObtainedEvent>(first => heard.Add($"obtained {first.source}"), currency);
        return heard;
    }

    private sealed record Target(string modifiableId) : IModifiable, IModifiableData
    {
        public IModifiableData modifiableData => this;
    }
}
