/*
 * Takes one step towards each open goal by tapping through the game's screens. Run picks the step
 * from the type of the goal's data, and most steps end in Improve, which stocks up on pearls,
 * opens the screen for that kind of card and scrolls to its button. Goals and cards are read from
 * the game at each use, so nothing is remembered between runs. A step that fails is simply left
 * for a later run.
 */
using Core;
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Tests.Tools.Playthrough;

/// <summary>What the tapping player does for goals that coins alone don't reach: better cards, crates and trades.</summary>
internal sealed class Errands(WholeGame game, Hand hand, Replies replies, Market market, Experiences lived)
{
    private const int MostPages = 30;

    private IEnumerable<IGoal> Goals => game.Stats.CurrentStage!.activeGoals.OfType<IGoal>();

    /// <summary>Only those that the game has handed out: one that never comes is a dead end.</summary>
    private IEnumerable<IUpgradeableCurrency> Cards =>
        ((UpgradeableCurrencyManager)game.Get<ICurrencyManager>()).GetAllUpgradeableCurrencies()
        .Where(card => card is { available: true, obtained: true, isMaxLevel: false, currencyData.CurrencyType: CurrencyType.CardBusiness or CurrencyType.CardCharacter });

    public string OpenGoals => string.Join(", ", Goals.Select(goal => $"{goal.goalData.GetType().Name} {goal.goalData.id} {goal.normalizedProgress:P0}"));

    /// <summary>A step towards each of them.</summary>
    public void Run()
    {
        Improve(AwaitedKeeper());
        // Copied first, because the steps play the game on and could change the list during the
        // loop.
        foreach (IGoal goal in Goals.Where(goal => !goal.canClaim).ToArray())
        {
            switch (goal.goalData)
            {
                case GetUpgradesForSpecificCurrencyGoalData: Improve(((GetUpgradesForSpecificCurrencyGoal)goal).upgradeable); break;
                case UpgradeCurrencyTypeGoalData of: ImproveWeakest(of.CurrencyType); break;
                case UpgradeAnyCurrencyGoalData: ImproveCheapest(); break;
                case SpendCurrencyGoalData of when of.currencyId != game.Stats.GameCurrencyId: ImproveWeakest(); break;
                case CollectCurrencyGoalData of when of.currencyId != game.Stats.GameCurrencyId: market.BuyLanterns(); break;
                case CollectUpgradeableCurrencyGoalData: market.BuyCrate(); break;
                case MakeTradeGoalData: Trade(); break;
            }
        }
    }

    /// <summary>
    /// Without a kind, both kinds of card compete. When no card is left MinBy gives null, which
    /// Improve ignores.
    /// </summary>
    public void ImproveWeakest(CurrencyType? kind = null) =>
        Improve(Cards.Where(card => kind is null || card.currencyData.CurrencyType == kind).MinBy(card => card.currentLevel));

    /// <summary>When any card will do, whoever has one ready takes that.</summary>
    private void ImproveCheapest() => Improve(Cards.MinBy(card => PriceOfTheRest(card)));

    /// <summary>Takes the trade on offer, or turns it down for another when its price isn't there.</summary>
    public void Trade()
    {
        replies.GoToTown();
        if (!hand.Seek(Hand.Find("Trade"))) return;
        hand.Wait(0.3);
        if (game.Screens.ActiveModal is TradeModal offer)
        {
            if (hand.Tap(offer.PositiveButton)) lived.Note(Experience.Trade);
            else hand.Tap(offer.NegativeButton);
        }
        replies.Settle();
    }

    /// <summary>
    /// Looks at bought shops that still lack cards for their automation. A keeper that is not among
    /// Cards becomes null and is passed over, so if the first is at its top level the second is
    /// chosen.
    /// </summary>
    private IUpgradeableCurrency? AwaitedKeeper() => game.Stats.StageGenerators
        .Where(shop => shop.generatorSavedData.isPurchased && !shop.IsAutomated() && !shop.CanAffordAutomationCards())
        .SelectMany(shop => shop.generatorBalanceData.upgradeableCurrencyAutomationRequirements)
        .Select(keeper => Cards.FirstOrDefault(card => card.currencyData.id == keeper.upgradeableCurrencyId))
        .FirstOrDefault(card => card is not null);

    /// <summary>
    /// Must not be called for a card at its top level, as the data for a further level is taken for
    /// granted. Cards and the first line of Improve both see to that.
    /// </summary>
    private static double PriceOfTheRest(IUpgradeableCurrency card) =>
        new MissingItems(card, card.GetLevelUpgradeData(card.currentLevel)!.upgradeRequirements, PexilLoader.Instance.DependencyContainer!).TotalCost;

    /// <summary>Pearls pay for the cards and lanterns that are missing.</summary>
    private void Improve(IUpgradeableCurrency? card)
    {
        // Checked again because a goal's own card comes here without the filter of Cards.
        if (card is not { obtained: true, isMaxLevel: false }) return;
        // Has to come before the screen is opened, since buying packs leads to the store. If the
        // packs run out first, the attempt goes on with fewer pearls.
        market.StockUp(PriceOfTheRest(card));
        bool isOpen = card.currencyData.CurrencyType == CurrencyType.CardBusiness
            ? replies.Open("Shops", GameScreen.Type.RenovateScreen)
            : replies.Open("People", GameScreen.Type.CharacterScreen);
        if (!isOpen) return;
        hand.Scroll(100);
        // Starts from the top and goes down four notches at a time. The button is looked up anew
        // on each page, and the loop also ends when something covers the screen.
        for (int i = 0; i < MostPages && game.Screens.IsCurrentGameScreenClear() && !replies.Use(ButtonOf(card.currencyData.id)); i++) hand.Scroll(-4);
    }

    private Button? ButtonOf(string cardId) => game.Screens.GetActiveScreen switch
    {
        RenovateScreen shops => shops.GetGeneratorPanel(cardId)?.RenovateButton,
        CharacterUpgradeScreen people => people.GetCard(cardId)?.GetInChildren<Button>(),
        _ => null,
    };
}
