using UI;
using Veltrane;

namespace Tests.Tools.Playthrough;

/// <summary>Spends the coins of the town or of an event. It reads the model to choose, and acts by taps.</summary>
internal sealed class Shopkeeper(WholeGame game, Hand hand, Replies replies)
{
    /// <summary>What takes less time than this to earn is saved up for.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromHours(48);

    private IGenerator[] Shops => game.Stats.CurrentStage!.generators;

    private IEnumerable<IGoal> Goals => game.Stats.CurrentStage!.activeGoals.OfType<IGoal>();

    public bool HasHiredHelp => Shops.Any(shop => shop.IsAutomated());

    /// <summary>Every goal that is reached, also those that come up meanwhile.</summary>
    public int ClaimGoals()
    {
        int claimed = 0;
        for (replies.GoToTown(); SceneObject.FindAll<GoalDisplay>().Exists(Claim) && claimed < 20; replies.GoToTown()) claimed++;
        return claimed;
    }

    /// <summary>Opens and hires first; customers get what isn't being saved for that.</summary>
    public void Invest()
    {
        replies.GoToTown();
        if (!GameSettings.UpgradeMax) hand.Tap("UpgradeMode");
        bool hasOpened = false;
        foreach (IGenerator shop in Shops)
        {
            if (shop.CanCollect() && !shop.IsAutomated()) Tap(shop, row => row.CollectButton);
            if (!IsOpen(shop) && shop.CanBuy()) hasOpened |= Tap(shop, row => row.BuyButton);
            if (IsOpen(shop) && !shop.IsAutomated() && shop.CanAutomate()) Tap(shop, row => row.AutomateButton);
        }
        if (!hasOpened && IsSaving()) return;
        // The newest shop takes nearly all coins, and what it leaves is plenty for the older ones.
        foreach (IGenerator shop in Shops.Reverse().OrderByDescending(IsAskedFor))
        {
            if (IsOpen(shop) && shop.CanIncrementGeneratorUnit(1)) Tap(shop, row => row.UpgradeButton);
        }
    }

    /// <summary>The wishing well and its like.</summary>
    public void EmptyCollectors()
    {
        replies.GoToTown();
        foreach (Button full in Hand.Buttons.Where(button => button.Object.Name == "CollectButtonFull")) replies.Use(full);
    }

    private static bool IsOpen(IGenerator shop) => shop.generatorSavedData.isPurchased;

    private bool Claim(GoalDisplay goal) => Goals.Any(one => one.canClaim) && hand.Tap(goal.GoalButton);

    private bool IsAskedFor(IGenerator shop) => Goals.Any(goal => goal.goalData is GetGeneratorUnitsForSpecificGeneratorGoalData of && of.generatorId == shop.generatorData.id);

    private bool IsSaving()
    {
        double inReach = game.Stats.CalculateEarningsAt(Patience.TotalSeconds) + game.Stats.GameCurrencyAmount;
        return HasHiredHelp
            ? Shops.Any(shop => (IsOpen(shop) ? CanHire(shop) ? shop.costToAutomate : double.MaxValue : shop.MeetsBuyUnlockRequirements() ? shop.costToBuy : double.MaxValue) <= inReach)
            : Shops.Any(shop => IsOpen(shop) && CanHire(shop) && shop.costToAutomate < 10 * shop.payout);
    }

    private static bool CanHire(IGenerator shop) => !shop.IsAutomated() && shop.CanAffordAutomationCards();

    private bool Tap(IGenerator shop, Func<GeneratorRow, Button> button)
    {
        replies.GoToTown();
        return SceneObject.FindAll<GeneratorRow>().Find(row => row.Generator == shop) is { } row && replies.Use(button(row));
    }
}
