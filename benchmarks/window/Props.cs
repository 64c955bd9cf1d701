using System.Reflection;
using Core;
using Core.Services.EventLeaderboards;
using Features.GamePass;
using Features.NudgeFeature;
using Services.StoreService;
using UI;
using UI.Modals;
using UI.Modals.EventModals;
using Veltrane;

namespace Benchmarks;

/// <summary>Things of the running game for a dialog to be about, chosen by the type that it asks for.</summary>
internal sealed class Props(Visitor visitor, string dialog)
{
    private EntityStats Stats => visitor.Stats;

    private IStage Stage => Stats.CurrentStage!;

    private IGoal Goal => Stage.activeGoals.OfType<IGoal>().First();

    private PurchaseReward Crate => Stage.stageData.purchaseRewards[^1];

    private CurrencyAmount Lanterns => new(Stats.SoftCurrencyId!, 20);

    private CurrencyAmount Pearls => new(Stats.HardCurrencyId!, 5);

    private IUpgradeableCurrency Card
    {
        get
        {
            CurrencyType type = dialog.Contains("Collector") ? CurrencyType.CardCollector
                : dialog.Contains("Character") ? CurrencyType.CardCharacter
                : CurrencyType.CardBusiness;
            IUpgradeableCurrency found = ((UpgradeableCurrencyManager)visitor.Get<ICurrencyManager>()).GetAllUpgradeableCurrencies()
                .First(card => card.currencyData.CurrencyType == type && !card.isMaxLevel);
            // Who tells of a new level compares it with the one before.
            if (dialog.Contains("Success") && found.currentLevel == 0) found.upgradeableSavedData.Upgrade();
            return found;
        }
    }

    /// <exception cref="NotSupportedException">A dialog asks for something new: add it here.</exception>
    public object? For(ParameterInfo wanted)
    {
        Type type = wanted.ParameterType;
        if (wanted.HasDefaultValue) return wanted.DefaultValue;
        if (type == typeof(string)) return Text(wanted.Name!);
        if (type.IsPrimitive) return Convert.ChangeType(type == typeof(bool) ? 0 : 1, type);
        if (type.IsSubclassOf(typeof(Delegate))) return null;
        if (Thing(type.Name) is { } thing) return thing;
        if (new NullabilityInfoContext().Create(wanted).ReadState == NullabilityState.Nullable) return null;
        return Service(type) ?? throw new NotSupportedException($"Nothing is at hand for {dialog}'s {type.Name} {wanted.Name}.");
    }

    private string Text(string name) => name.Contains("currencyId") ? Stats.HardCurrencyId! : "generic_greatbutton_txt";

    private object? Thing(string type) => type switch
    {
        nameof(IUpgradeableCurrency) => Card,
        nameof(UpgradeLevelData) => Card.GetLevelUpgradeData(Card.currentLevel),
        nameof(ICurrency) when dialog == nameof(CollectorInfoModal) => Card,
        nameof(ICurrency) => dialog == nameof(CurrencyConversionModal) ? Stats.TimeSkip1HourCurrency : Stats.HardCurrency,
        nameof(ICollectorEntity) => visitor.Get<ICollectorManager>().GetAssociatedCollectorByCurrency(Card.currencyData.id),
        nameof(CurrencyDataAsset) => CurrencyDataAsset.Of((CurrencyData)Stats.TimeSkip1HourCurrency!.currencyData),
        nameof(SkipTimeOption) => new SkipTimeOption { OfferId = "benchmark", TimeAmount = 3600, Cost = 5 },
        nameof(IGenerator) => Stats.StageGenerators[^1],
        nameof(IGoal) => Goal,
        nameof(ClaimGoalAction) => Claim(),
        nameof(PurchaseReward) => Crate,
        nameof(ITimedCurrency) => Stage.timedCurrencySets[0].TimedCurrencies[0],
        nameof(Trade) => new Trade(Lanterns, Pearls),
        nameof(Exchange) => new Exchange(Lanterns, Pearls),
        nameof(Promotion) => Offer(),
        nameof(FinalStanding) => Standing(),
        nameof(IEventCalendarItem) => Stats.ActiveEvent,
        nameof(NudgeSettingsBase) => SceneObject.FindAll<NudgeManager>(inactive: true)[0].NudgeSettings[0],
        nameof(UserPreview) => new UserPreview { Stage = 7 },
        nameof(TimeSpan) => TimeSpan.FromHours(3),
        nameof(System.Numerics.Vector2) => System.Numerics.Vector2.Zero,
        nameof(Sprite) => Assets.Sprite("coin"),
        "Sprite[]" => new[] { Assets.Sprite("coin") },
        "IList`1" => new[] { Lanterns, Pearls },
        "List`1" => Running.Pass.Tasks.Take(2).Select(task => task.GetState()).ToList(),
        "Dictionary`2" => visitor.Get<IRewardManager>().GetReward(Crate.rewardId)!.CalculateRewardsByRarity(null),
        nameof(Button) => SceneObject.Find("Tabs/Friends")!.GetInChildren<Button>(),
        nameof(PromotionIconDisplay) => Templates.Get("PromotionIcon").Create<PromotionIconDisplay>(visitor.Screens.GetActiveScreen!.Node),
        nameof(DependencyContainer) => PexilLoader.Instance.DependencyContainer,
        _ => null,
    };

    private FinalStanding? Standing()
    {
        visitor.Get<IEventCalendar>().CompletedEventCalendarItem = Stats.ActiveEvent;
        return FinalStanding.Of(visitor.Get<EventLeaderboardsManager>());
    }

    private Promotion Offer()
    {
        Promotion promotion = visitor.Get<PromotionsManager>().Promotions.Values.First(promotion => !promotion.IsUsedUp);
        (promotion.Save.active, promotion.Save.startTime) = (true, visitor.Get<ITimerService>().timestampInMilliseconds);
        return promotion;
    }

    private ClaimGoalAction Claim()
    {
        var claim = visitor.Get<IActionManager>().GetAction<ClaimGoalAction>();
        claim.Load(Goal, Stage);
        return claim;
    }

    /// <summary>From the game's container, or else from its scene.</summary>
    private static object? Service(Type type) =>
        typeof(DependencyContainer).GetMethod(nameof(DependencyContainer.TryResolveNullable))!.MakeGenericMethod(type).Invoke(PexilLoader.Instance.DependencyContainer, null)
        ?? SceneObject.FindAll<Component>(inactive: true).Find(type.IsInstanceOfType);
}
