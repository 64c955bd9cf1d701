/*
 * Sets a currency goal's target from what the player's generators earn instead of from a fixed
 * amount. SetGenerators has to run before the target is worked out, because the income is read
 * from that array. GenerateDynamicTargetProgression multiplies income per second by the seconds in
 * the goal data, and AveragePayout steps in when no automated generator pays the currency.
 * targetProgression prefers the stored target and recalculates on each read until one above 0 is
 * stored.
 */
using Localization;

namespace Veltrane;

/// <summary>As <see cref="CollectCurrencyGoal"/>, with a target that fits what the player earned when it was offered.</summary>
public class DynamicCollectCurrencyGoal : CollectCurrencyGoal, IDynamicGoal, IGeneratorGoal
{
    private readonly DynamicCollectCurrencyGoalData _dynamicGoalData;
    /// <summary>
    /// Empty rather than null, so a target asked for before SetGenerators comes from an income of 0
    /// instead of failing.
    /// </summary>
    private IGenerator[] _generators = [];

    public DynamicCollectCurrencyGoal(
        DynamicCollectCurrencyGoalData goalData, GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager, IEventManager eventManager)
        : base(goalData, goalSequenceSavedData, difficultyManager, eventManager, new DynamicCollectCurrencyGoalExtendedData())
    {
        _dynamicGoalData = goalData;
        if (goalData.amount <= 0) Report("the amount from the goal data must be greater than 0");
        if (goalData.secondsUntilComplete <= 0) Report("the seconds from the goal data must be greater than 0");
    }

    public IGenerator[] generators => _generators;

    /// <summary>Once the goal has been offered, the target that was stored then.</summary>
    public override double targetProgression => _goalSequenceSavedData.DynamicTargetProgression is > 0 and var stored
        ? stored
        : GenerateDynamicTargetProgression();

    public void SetGenerators(IGenerator[] generators) => _generators = generators;

    /// <summary>
    /// The target spans all generators that pay the currency, so there is no single one to name.
    /// </summary>
    public IGenerator? GetGenerator() => null;

    /// <summary>0 while nothing earns the currency: the goal is then offered anew each time its slot is activated.</summary>
    public double GenerateDynamicTargetProgression()
    {
        IGenerator[] earning = Array.FindAll(_generators, generator => generator.generatorBalanceData.payoutCurrencyId == _dynamicGoalData.currencyId);
        // Automated income alone counts when there is any: with automated generators paying 2 and
        // 3 per second and a manual one paying 10, 60 seconds give 5 * 60 = 300 before Scale.
        double perSecond = earning.Where(generator => generator.IsAutomated()).Sum(generator => generator.payoutCurrencyPerSecond);
        if (perSecond <= 0) perSecond = AveragePayout(earning);
        return Scale(perSecond * _dynamicGoalData.secondsUntilComplete);
    }

    private double AveragePayout(IGenerator[] earning)
    {
        Debug.LogWarning(
            $"Goal: {_dynamicGoalData.id} - No automated generator that produce the targeted currencies was found. "
            + "Using the average payout from the purchased generators that produce the target currencies as fallback.");
        double[] payouts =
        [
            .. earning.Where(generator => generator.generatorStateType != GeneratorStateType.WaitToBuy)
                .Select(generator => generator.payoutCurrencyPerSecond),
        ];
        // The sum is tested first because Average throws on an empty array, while Sum gives 0.
        // Purchased generators paying 4 and 8 give 6, an average and not their total of 12.
        if (payouts.Sum() > 0) return payouts.Average();
        Report("calculated sum of all the purchased generators' payout is less than or equal to 0");
        return 0;
    }
}

public class DynamicCollectCurrencyGoalExtendedData : CollectCurrencyGoalExtendedData
{
    public override string GoalTitle => Translator.Phrase("goal_collect_from_specific_generator_title");

    public override string GoalWording => Translator.Phrase("goal_dynamic_collect_currency_wording");
}
