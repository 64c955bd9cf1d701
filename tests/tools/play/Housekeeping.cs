using Features.Cards;
using Veltrane;

namespace Tests.Tools.Play;

/// <summary>What the sensible player does beside the day's coins: better cards, free crates, the two collectors, and a crate for saved pearls.</summary>
internal sealed class Housekeeping(Game game, Diary diary)
{
    /// <summary>Whether the player ever opens the market.</summary>
    public bool ShunsMarket { get; set; }

    private string PearlId => Shared.SharedContentData.HardCurrencyId;
    private ISharedContent Shared => game.Container.Resolve<ISharedContent>();
    private IEnumerable<IUpgradeableCurrency> Cards => game.Currencies.GetAllUpgradeableCurrencies().Where(card => card is { available: true, obtained: true } && HasScreen(card));

    /// <summary>Does one thing, if there is one to do.</summary>
    public bool DoSomething()
    {
        if (IsMet(Shared.SharedContentData.TradesUnlockConditionId) && PlayerSaveState.Instance.CurrentSave.TradeSaveData is { tradeInputCurrencyId.Length: > 0 } offer
            && (IsBargain(offer) || game.Stage.activeGoals.Any(goal => goal is MakeTradeGoal { canClaim: false })))
        {
            Answer(offer);
            return true;
        }
        if (BetterCard() is { } better)
        {
            // On the screen it takes a tap on the card, which is new no longer.
            better.currencySavedData.isNew = false;
            better.Upgrade(game.Content, Shared, 0);
            return true;
        }
        if (game.Container.Resolve<ICollectorManager>().GetCollectors().Any(collector => collector.Collect(1))) return true;
        return !ShunsMarket && IsMet(Shared.SharedContentData.StoreScreenUnlockConditionId) && (TakePacks() || OpenFreeCrate() || BuyCrate() || BuyCard());
    }

    public bool IsMet(string conditionId) => game.Container.Resolve<IConditionManager>().GetCondition(conditionId)!.ConditionMet;

    /// <summary>Cards are improved on their screens, which the town's first day doesn't have yet.</summary>
    private bool HasScreen(IUpgradeableCurrency card) => game.Content is IEventContent || IsMet(card.currencyData.CurrencyType == CurrencyType.CardBusiness
        ? Shared.SharedContentData.BusinessScreenUnlockConditionId
        : Shared.SharedContentData.CharacterScreenUnlockConditionId);

    /// <summary>Whether an open shop can't be left to its keeper, or a goal can't be reached, before this card is better.</summary>
    private bool IsAwaited(IUpgradeableCurrency card) =>
        game.Stage.activeGoals.Any(goal => goal is GetUpgradesForSpecificCurrencyGoal { canClaim: false } of && of.upgradeable == card)
        || game.Stage.generators.Any(shop => shop.generatorSavedData.isPurchased && !shop.CanAffordAutomationCards()
            && shop.generatorBalanceData.upgradeableCurrencyAutomationRequirements.Any(keeper => keeper.upgradeableCurrencyId == card.currencyData.id));

    /// <summary>An awaited card comes first, and lanterns are kept for it; then one of the kind that a goal asks for.</summary>
    private IUpgradeableCurrency? BetterCard()
    {
        var wanted = game.Stage.activeGoals.Select(goal => goal?.goalData).OfType<UpgradeCurrencyTypeGoalData>().Select(goal => goal.CurrencyType).ToHashSet();
        IEnumerable<IUpgradeableCurrency> ready = Cards.Where(card => !card.isMaxLevel && card.levelProgress >= 1).ToArray();
        IUpgradeableCurrency[] first = [.. ready.Where(IsAwaited)];
        if (first.Length == 0) first = [.. ready.Where(card => wanted.Contains(card.currencyData.CurrencyType))];
        return (first.Length > 0 ? first : ready).FirstOrDefault(card => card.CanUpgrade());
    }

    private bool OpenFreeCrate()
    {
        if (game.Container.Resolve<ITimedRewardsManager>().GetTimedReward(game.Content.contentData.TimedStoreRewardId) is not { CanClaim: true } free) return false;
        string inside = "";
        void Look(GrantTimedRewardsAction action) => inside = string.Join(", ", action.CurrencyRewards!.Select(diary.Say));
        game.Bus.SubscribeEventListener<GrantTimedRewardsAction>(Look);
        free.GrantRewards(false, SprayVisuals.Disabled, UI.ParticleCount.Default);
        game.Bus.UnsubscribeEventListener<GrantTimedRewardsAction>(Look);
        free.Claim();
        diary.Note($"a free crate: {inside}");
        return true;
    }

    /// <summary>The day's packs of pearls, all at once.</summary>
    private bool TakePacks()
    {
        DailyPacksSaveData today = PlayerSaveState.Instance.Root.SharedSave.DailyPacksSaveData;
        var data = game.Container.Resolve<IStaticDataManager>();
        string[] left = [.. data.GetAllData<IStoreData>().First().HardCurrencyOptions.Where(id => !today.IsTaken(id))];
        if (left.Length == 0) return false;
        var rewards = game.Container.Resolve<IRewardManager>();
        double pearls = left.Sum(id => rewards.GetReward(data.GetData<IStoreOfferData>(id)!.RewardId)!.CalculateRewards(1, null)[0].currencyAmount);
        game.Currencies.AddCurrencyAmount(PearlId, pearls, "packs", default, SprayVisuals.Disabled, UI.ParticleCount.Default);
        foreach (string id in left) today.Take(id);
        diary.Note($"the market's packs: {pearls} pearls");
        return true;
    }

    /// <summary>Saves for the second best, unless a goal waits for cards.</summary>
    private bool BuyCrate()
    {
        bool isUrgent = game.Stage.activeGoals.Any(goal => goal?.goalData is UpgradeCurrencyTypeGoalData or UpgradeAnyCurrencyGoalData or CollectUpgradeableCurrencyGoalData);
        if (game.Stage.stageData.purchaseRewards is not [var plain, var better, ..]) return false;
        PurchaseReward crate = isUrgent ? plain : better;
        if (game.Held(PearlId) < crate.cost) return false;
        var open = game.Bus.GetAction<StoreCoolerRewardAction>();
        open.Load(crate);
        open.Do();
        game.Currencies.RemoveCurrencyAmount(PearlId, crate.cost, crate.id);
        diary.Note($"a crate for {crate.cost} pearls: {string.Join(", ", open.rewardResults!.Select(diary.Say))}");
        return true;
    }

    /// <summary>Whether it takes cards that the next level doesn't need.</summary>
    private bool IsBargain(TradeSaveData offer) => game.Currencies.GetCurrency(offer.tradeInputCurrencyId) is IUpgradeableCurrency card
        && (card.isMaxLevel || card.Get() - offer.tradeInputCurrencyAmount >= card.CardsNeeded());

    /// <summary>An offer that can't be paid any more is declined, to make room for the next one.</summary>
    private void Answer(TradeSaveData offer)
    {
        TradeService trades = game.Container.Resolve<TradeService>();
        bool canPay = game.Held(offer.tradeInputCurrencyId) >= offer.tradeInputCurrencyAmount;
        diary.Note($"{(canPay ? "a trade" : "declined")}: {diary.Say(offer.LoadLastTrade().InputAmount)} for {diary.Say(offer.LoadLastTrade().OutputAmount)}");
        if (canPay) trades.AcceptCurrentTrade();
        else trades.RejectCurrentTrade();
    }

    /// <summary>Only what is missing for the next level, and only when there are lanterns left to practise.</summary>
    private bool BuyCard()
    {
        foreach (ITimedCurrency offer in game.Stage.timedCurrencySets.SelectMany(shelf => shelf.TimedCurrencies))
        {
            if (offer.Currency is not IUpgradeableCurrency { isMaxLevel: false } card || !offer.CanAfford() || offer.GetPurchaseCostCurrency().currencyData.id == PearlId) continue;
            UpgradeRequirement[] price = card.GetLevelUpgradeData(card.currentLevel)!.upgradeRequirements;
            if (card.Get() >= price[0].requiredAmount || game.Held(price[1].requirementId) < price[1].requiredAmount + offer.GetPurchaseCost()) continue;
            offer.Buy();
            return true;
        }
        return false;
    }
}
