using UI;
using UI.Screens;
using Veltrane;

namespace Tests.Tools.Playthrough;

/// <summary>What the tapping player does for the day's goals. It reads the model to choose, and acts by taps.</summary>
internal sealed class Errands(WholeGame game, Hand hand, Patron patron, Random luck)
{
    private IEnumerable<IGoal> Goals => game.Stats.CurrentStage!.activeGoals.OfType<IGoal>();

    private IEnumerable<IUpgradeableCurrency> Cards =>
        ((UpgradeableCurrencyManager)game.Get<ICurrencyManager>()).GetAllUpgradeableCurrencies().Where(card => card is { available: true, obtained: true, isMaxLevel: false });

    public string OpenGoals => string.Join(", ", Goals.Select(goal => $"{goal.goalData.GetType().Name} {goal.goalData.id} {goal.normalizedProgress:P0}"));

    public bool Claim() =>
        SceneObject.FindAll<GoalDisplay>().Exists(goal => hand.Tap(goal.GoalButton))
        || (game.Stats.CurrentStage!.CanAscend() && hand.Tap(SceneObject.FindAny<StageProgressDisplay>()?.GiverButton));

    /// <summary>Walks down the town once: opens, hires, invites, and empties the tills.</summary>
    public void TendShops()
    {
        if (!GameSettings.UpgradeMax) hand.Tap("UpgradeMode");
        foreach (GeneratorRow row in SceneObject.FindAll<GeneratorRow>())
        {
            if (!game.Screens.IsClearMainScreen() || game.Screens.IsPlayerOccupied()) return;
            IGenerator shop = row.Generator;
            if (!shop.generatorSavedData.isPurchased)
            {
                if (shop.CanBuy()) hand.Seek(row.BuyButton);
                continue;
            }
            if (shop.CanAutomate() && hand.Seek(row.AutomateButton)) return;
            if (shop.CanCollect() && !shop.IsAutomated()) hand.Seek(row.CollectButton);
            if (!shop.CanIncrementGeneratorUnit(1) || luck.Next(2) == 0) continue;
            double coins = game.Stats.GameCurrencyAmount;
            if (hand.Seek(row.UpgradeButton)) patron.TopUp("coins", game.Stats.GameCurrencyId!, coins);
        }
    }

    /// <summary>Goes after one of the goals that coins alone don't reach.</summary>
    public void Pursue()
    {
        IGoal? goal = Goals.Where(goal => !goal.canClaim).MinBy(_ => luck.Next());
        switch (goal?.goalData)
        {
            case GetUpgradesForSpecificCurrencyGoalData: Improve(((GetUpgradesForSpecificCurrencyGoal)goal).upgradeable); break;
            case UpgradeCurrencyTypeGoalData of: Improve(Cards.Where(card => card.currencyData.CurrencyType == of.CurrencyType).MinBy(card => card.currentLevel)); break;
            case UpgradeAnyCurrencyGoalData: Improve(Cards.MinBy(card => card.currentLevel)); break;
            case SpendCurrencyGoalData of when of.currencyId != game.Stats.GameCurrencyId: Improve(Cards.MinBy(card => card.currentLevel)); break;
            case AutomateSpecificGeneratorGoalData or AutomateGeneratorsGoalData: Improve(AwaitedKeeper()); break;
            case CollectUpgradeableCurrencyGoalData when Cards.MinBy(_ => luck.Next()) is { } card:
                patron.Give("cards", card.currencyData.id, Math.Ceiling(goal.targetProgression / 3));
                break;
            case CollectCurrencyGoalData of when of.currencyId != game.Stats.GameCurrencyId: patron.Give("lanterns", of.currencyId, Math.Ceiling(goal.targetProgression / 3)); break;
            case MakeTradeGoalData: Trade(); break;
        }
    }

    private IUpgradeableCurrency? AwaitedKeeper() => game.Stats.StageGenerators
        .Where(shop => shop.generatorSavedData.isPurchased && !shop.IsAutomated() && !shop.CanAffordAutomationCards())
        .SelectMany(shop => shop.generatorBalanceData.upgradeableCurrencyAutomationRequirements)
        .Select(keeper => Cards.FirstOrDefault(card => card.currencyData.id == keeper.upgradeableCurrencyId))
        .FirstOrDefault(card => card is not null);

    /// <summary>Only a card that the game has handed out: one that never comes is a dead end, which no gift may hide.</summary>
    private void Improve(IUpgradeableCurrency? card)
    {
        if (card is not { obtained: true, isMaxLevel: false }) return;
        patron.GiveNextLevelOf(card);
        string id = card.currencyData.id;
        hand.Tap(card.currencyData.CurrencyType == CurrencyType.CardBusiness ? "Tabs/Shops" : "Tabs/People");
        game.Host.Run(0.5);
        if (game.Screens.GetActiveScreen is not (RenovateScreen or CharacterUpgradeScreen)) return;
        hand.Scroll(100);
        for (int i = 0; i < 30 && !game.Screens.IsPlayerOccupied() && !hand.Seek(ButtonOf(id)); i++) hand.Scroll(-3);
    }

    private Button? ButtonOf(string cardId) => game.Screens.GetActiveScreen switch
    {
        RenovateScreen shops => shops.GetGeneratorPanel(cardId)?.RenovateButton,
        CharacterUpgradeScreen people => people.GetCard(cardId)?.GetInChildren<Button>(),
        _ => null,
    };

    private void Trade()
    {
        if (PlayerSaveState.Instance.CurrentSave.TradeSaveData is { tradeInputCurrencyId.Length: > 0 } offer)
            patron.TopUp("a trade's price", offer.tradeInputCurrencyId, offer.tradeInputCurrencyAmount);
        hand.Seek(SceneObject.Find("Trade")?.Get<Button>());
    }
}
