/*
 * Chooses a sprite for a goal or for its reward. LogoOf switches on the goal's class and returns
 * either a picture shared by a whole kind of goals or, through IconOf, the icon of the one
 * currency concerned. RewardOf goes by a reward id instead, and ends at a currency's icon or at
 * the goal's crate. Null is the answer for no picture on all of these paths, so whoever draws the
 * result has to allow for it.
 */
using Core;
using Veltrane;

namespace UI;

/// <summary>Finds the pictures of a goal: of what it is about, and of what it pays.</summary>
public class GoalLogos : Component
{
    // What stands for kinds of goals that aren't about one thing.
    [Authored]
    private Sprite _cards = null!, _customers = null!, _people = null!, _shops = null!, _automation = null!, _trades = null!;

    /// <summary>For the dialog, where the strip's small icons would blur.</summary>
    [Authored(Optional = true)]
    private bool _large;

    /// <summary>
    /// Looked up again at each use and not kept, so the managers come from the container that the
    /// loader has at that moment. It has to have one by then.
    /// </summary>
    private static DependencyContainer Container => PexilLoader.Instance.DependencyContainer!;

    /// <summary>Null for a goal that has no picture.</summary>
    public Sprite? LogoOf(IGoal goal) => goal switch
    {
        HitGeneratorUnitTargetsGoal or GetTotalGeneratorUnitsGoal or GetGeneratorUnitsForGeneratorsGoal or GetGeneratorUnitsForAllGeneratorsGoal
            => _customers,
        AutomateGeneratorsGoal => _automation,
        GetGeneratorUnitsForSpecificGeneratorGoal or AutomateSpecificGeneratorGoal or CollectFromSpecificGeneratorGoal or BuySpecificGeneratorGoal
            => ((IGeneratorGoal)goal).GetGenerator()?.generatorData.associatedUpgradeableCurrencyIds is [var card, ..] ? IconOf(card) : null,
        CollectRewardTypeGoal rewards => rewards.targetReward is { } target ? RewardOf(goal, target.rewardData.id) : null,
        CollectUpgradeableCurrencyGoal or CollectCurrenciesOfRarityGoal or CollectCurrenciesWithTagsGoal or SpendCurrenciesWithTagsGoal
            or UpgradeCurrenciesWithTagsGoal or UpgradeAnyCurrencyGoal => _cards,
        UpgradeCurrencyTypeGoal or UpgradeCurrencyTypeToLevelGoal
            => ((ICardTypeGoalData)goal.goalData).CurrencyType == CurrencyType.CardBusiness ? _shops : _people,
        GetUpgradesForSpecificCurrencyGoal { upgradeable.currencyData.CurrencyType: not (CurrencyType.CardBusiness or CurrencyType.CardCharacter) }
            => MissingLogo(nameof(GetUpgradesForSpecificCurrencyGoal)),
        GetUpgradesForSpecificCurrencyGoal upgrades => IconOf(upgrades.upgradeable),
        MakeTradeGoal => _trades,
        CollectCurrencyGoal collecting => IconOf(collecting.currency),
        SpendCurrencyGoal spending => IconOf(spending.currency),
        _ => null,
    };

    /// <summary>What the goal pays: a currency, or else a crate.</summary>
    public Sprite? RewardOf(IGoal goal) => RewardOf(goal, goal.goalData.rewardId);

    /// <summary>
    /// Logs an exception object without throwing it, so the screen carries on with no picture.
    /// LogoOf comes here for an upgradeable that is neither a business card nor a character card. A
    /// null upgradeable doesn't match that pattern, falls to the next arm and gives null without a
    /// report.
    /// </summary>
    private static Sprite? MissingLogo(string kindOfGoal)
    {
        Debug.LogException(new InvalidOperationException("Could not display goal image for " + kindOfGoal));
        return null;
    }

    /// <summary>
    /// A currency reward is pictured by the first amount it pays, and by nothing if it pays none.
    /// For other kinds of reward the crate is taken from the goal's own data, not from rewardId.
    /// </summary>
    private Sprite? RewardOf(IGoal goal, string rewardId) => Container.Resolve<IRewardManager>().FindReward(rewardId) switch
    {
        null => null,
        CurrencyReward reward => reward.CalculateRewards(1, null) is [var amount, ..] ? IconOf(amount.currencyId) : null,
        _ => goal.goalData.CrateVisuals() is { } crate ? _large ? crate.ImageLargeClosed : crate.ImageSmall : null,
    };

    private Sprite? IconOf(string currencyId) => IconOf(Container.Resolve<ICurrencyManager>().GetCurrency(currencyId));

    /// <summary>
    /// A null currency, or one without visuals, gives null. The large setting takes the medium icon
    /// here, whereas for crates it takes the large one.
    /// </summary>
    private Sprite? IconOf(ICurrency? currency) => currency?.GetVisuals() is { } looks ? _large ? looks.IconMedium : looks.IconSmall : null;
}
