/*
 * Projects the income of the current stage's automated businesses as timed boosts run out. Load
 * subscribes to LoadContentAction, whose handler keeps the content that CalculatePayoutProjections
 * needs. The projections are stored, and a query either reuses them or, with refreshPayout,
 * calculates them anew before it hands them to the calculator. Overloads without a start time
 * count from the timer service's timestamp in milliseconds.
 */
namespace Veltrane;

public class ProjectionService(
    IEconomy economy, IActionManager actionManager, IProjectionCalculator projectionCalculator, ITimerService timerService,
    IModifierManager modifierManager) : IProjectionService, IService
{
    private IContent? _content;
    /// <summary>
    /// Empty until the first refresh; a query without one finds no income, so a target above 0 gets
    /// Never.
    /// </summary>
    private IPayoutProjection[]? _payoutProjections = [];

    /// <summary>
    /// The callback runs as soon as the subscription is made, which can be before any content has
    /// arrived.
    /// </summary>
    public void Load(Action<IService>? callback = null)
    {
        actionManager.SubscribeEventListener<LoadContentAction>(OnLoadContent);
        callback?.Invoke(this);
    }

    public void Cleanup()
    {
        actionManager.UnsubscribeEventListener<LoadContentAction>(OnLoadContent);
        _payoutProjections = null;
    }

    public void RefreshPayoutProjections() => _payoutProjections = CalculatePayoutProjections();

    /// <summary>
    /// Hands out the stored array itself, which the calculator may sort in place.
    /// </summary>
    public IPayoutProjection[] GetPayoutProjections(bool refreshPayout)
    {
        if (refreshPayout) RefreshPayoutProjections();
        return _payoutProjections!;
    }

    public long GetTimeToTargetAmount(CurrencyAmount targetAmount, bool refreshPayout) =>
        GetTimeToTargetAmount(targetAmount, timerService.timestampInMilliseconds, refreshPayout);

    public long GetTimeToTargetAmount(CurrencyAmount targetAmount, long startTime, bool refreshPayout) =>
        projectionCalculator.CalculateTimeToTarget(GetPayoutProjections(refreshPayout), targetAmount, startTime);

    /// <summary>
    /// The timestamp is read once, so the targets all count from the same moment.
    /// </summary>
    public long[] GetTimesToTargetAmounts(CurrencyAmount[] targetAmounts, bool refreshPayout) =>
        GetTimesToTargetAmounts(targetAmounts, timerService.timestampInMilliseconds, refreshPayout);

    /// <summary>
    /// A true refreshPayout is passed on with each target, so the projections are calculated once
    /// per target.
    /// </summary>
    public long[] GetTimesToTargetAmounts(CurrencyAmount[] targetAmounts, long startTime, bool refreshPayout) =>
        Array.ConvertAll(targetAmounts, target => GetTimeToTargetAmount(target, startTime, refreshPayout));

    public CurrencyAmount GetProjectedEarnings(ICurrency targetCurrency, long endTime, bool refreshPayout) =>
        GetProjectedEarnings(targetCurrency, timerService.timestampInMilliseconds, endTime, refreshPayout);

    public CurrencyAmount GetProjectedEarnings(ICurrency targetCurrency, long startTime, long endTime, bool refreshPayout) =>
        projectionCalculator.CalculateEarningsByTime(GetPayoutProjections(refreshPayout), targetCurrency, startTime, endTime);

    /// <summary>All income in the time between, whatever its currency.</summary>
    public double GetProjectedEarnings(long startTime, long endTime, bool refreshPayout) =>
        projectionCalculator.CalculateEarningsByTime(GetPayoutProjections(refreshPayout), startTime, endTime);

    /// <summary>One stretch for each timed boost, until it ends, and an open one without any. Throws while no stage runs.</summary>
    public IPayoutProjection[] CalculatePayoutProjections()
    {
        // The order matters: boosts[..ended] below has to hold just the boosts that are over when
        // the stretch begins.
        TimedBoost[] boosts = TimedBoost.SortByEnd(modifierManager.GetAllModifiersOfType<TimedBoost>());
        IContent content = _content ?? throw new InvalidOperationException("Content null");
        IStage stage = content.currentStage ?? throw new InvalidOperationException("Content stage null");
        IGenerator[] automated = Array.FindAll(stage.generators, generator => generator.IsAutomated());

        var projections = new IPayoutProjection[boosts.Length + 1];
        for (int ended = 0; ended <= boosts.Length; ended++)
        {
            // The last pass has no boost left to end it.
            long end = ended < boosts.Length ? boosts[ended].timedBoostSavedData.endTimestampMs : ProjectedTime.Never;
            // With boosts ending at 100 and 200 there are three stretches: until 100 with none
            // left out, until 200 without the first, and from then on without both.
            projections[ended] = new PayoutProjection(end, GetPayoutRate(automated, boosts[..ended]));
        }
        return projections;
    }

    /// <summary>The income a millisecond, one entry for each currency in the order of the businesses.</summary>
    public CurrencyAmount[] GetPayoutRate(IGenerator[] automatedGenerators, IModifier[] excludedModifiers) =>
        [.. GeneratePayoutDict(automatedGenerators, excludedModifiers).Select(rate => new CurrencyAmount(rate.Key, rate.Value, false))];

    /// <summary>
    /// Adds up the rates of businesses that pay the same currency: 0.5 and 0.25 give one entry of
    /// 0.75. A currency takes its place when it first comes up, which matters to PayoutProjection's
    /// GetPayoutRate without a currency, as that reads the first entry.
    /// </summary>
    public Dictionary<string, double> GeneratePayoutDict(IGenerator[] automatedGenerators, IModifier[] excludedModifiers)
    {
        Dictionary<string, double> rates = [];
        foreach (IGenerator generator in automatedGenerators)
        {
            string currencyId = generator.generatorBalanceData.payoutCurrencyId;
            rates[currencyId] = rates.GetValueOrDefault(currencyId) + economy.GetPayoutPerMillisecond(generator, excludedModifiers);
        }
        return rates;
    }

    private void OnLoadContent(LoadContentAction action) => _content = action.content;
}
