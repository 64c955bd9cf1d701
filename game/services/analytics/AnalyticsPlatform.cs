using System.Reflection;
using Services;
using Veltrane;

namespace Core.Analytics;

/// <summary>
/// One analytics service. Each event method is one row of the catalogue: what it sends, under which names and in which
/// order, is fixed by those who read the events. A service sends something else by overriding the method.
/// </summary>
public abstract partial class AnalyticsPlatform
{
    private readonly Queue<Action<AnalyticsPlatform>> _eventQueue = new();
    private double _cashEarnRateMax;

    /// <summary>A service that isn't ready keeps the calls that may wait until the next one finds it ready.</summary>
    public virtual bool Ready => true;

    protected static DependencyContainer? Dependencies => PexilLoader.Instance.DependencyContainer;

    /// <summary>Null until the player's state is loaded.</summary>
    protected static AnalyticsSaveData? SaveData => AnalyticsSaveData.Instance;

    protected static ICurrencyManager? Currencies => Dependencies?.TryResolveNullable<ICurrencyManager>();

    protected static EntityStats? EntityStats => Dependencies?.TryResolveNullable<EntityStats>();

    /// <summary>Looked up at every use, because each restart of the game makes a new one.</summary>
    protected static IEventCalendar? GetEventCalendarReference => Dependencies?.TryResolveNullable<IEventCalendar>();

    protected static double soft_currency => EntityStats?.SoftCurrencyAmount ?? 0;

    protected static double hard_currency => EntityStats?.HardCurrencyAmount ?? 0;

    protected static double game_currency => EntityStats?.GameCurrencyAmount ?? 0;

    protected static double timeskip_1hour_currency => EntityStats?.TimeSkip1HourCurrencyAmount ?? 0;

    protected static double timeskip_4hour_currency => EntityStats?.TimeSkip4HourCurrencyAmount ?? 0;

    protected static double timeskip_24hour_currency => EntityStats?.TimeSkip24HourCurrencyAmount ?? 0;

    /// <summary>The highest rate that this service was told of in the current stage.</summary>
    protected double cash_earn_rate => _cashEarnRateMax = Math.Max(_cashEarnRateMax, EntityStats?.CalculateEarningsPerSecond() ?? 0);

    protected static List<CurrencyInfo> character_cards => GetCurrencyDetails(card => card.currencyData.CurrencyType == CurrencyType.CardCharacter);

    protected static List<CurrencyInfo> business_cards => GetCurrencyDetails(card => card.currencyData.CurrencyType == CurrencyType.CardBusiness);

    /// <summary>The tickets that replace a video; -1 when they can't be counted.</summary>
    protected static double getAdTicketsCount
    {
        get
        {
            try
            {
                ISharedContent sharedContent = Dependencies!.TryResolveNullable<ISharedContent>()
                    ?? throw new InvalidOperationException("SharedContentData is null in AnalyticsPlatform::getAdTicketsCount");
                return Currencies!.GetCurrency(sharedContent.SharedContentData.AdTicketCurrencyId, silentFailure: true)?.currencySavedData.amount ?? 0;
            }
            catch (Exception exception)
            {
                Debug.LogError("Error getting ad tickets count: " + exception.Message);
                return -1;
            }
        }
    }

    /// <summary>Which kind of device runs the game: a phone, or a computer that runs a phone's programs.</summary>
    protected static string AssessAndroidPlatform =>
        App.Device.SystemFeatures.Contains("com.google.android.play.feature.HPE_EXPERIENCE") ? "GPG_ON_PC" : "ANDROID";

    protected static ISocial? Social => Dependencies?.TryResolveNullable<ISocial>();

    protected static string EngineVersion { get; } = typeof(App).Assembly.GetName().Version!.ToString();

    protected static string ScreenResolution => $"{App.ScreenSize.X}x{App.ScreenSize.Y}";

    /// <summary>The event for a count of videos that is worth one; null for any other.</summary>
    protected static string? AdViewsEvent => SaveData!.adsWatched is (10 or 20 or 100) and var count ? "ad_views_" + count : null;

    /// <summary>The event for the end of the current stage, if that one counts.</summary>
    protected string? CompletedStageEvent =>
        PexilLoader.Instance.CurrentStageNumber is { } number && ShouldCompletedStageBeTracked(number) ? "COMPLETE_LEVEL_" + number : null;

    /// <summary>Sends an event; one without parameters comes with none, not with an empty list.</summary>
    public abstract void OnEventDictionary(string eventName, OrderedDictionary<string, object?>? parameters);

    /// <summary>Sends an event whose parameters are the properties of the given object, in their order.</summary>
    public void OnEvent(string eventName, object? parameters = null) =>
        OnEventDictionary(eventName, parameters is null ? null : ParametersOf(parameters));

    /// <summary>Whether finishing this stage counts: the first ten do, then every fifth.</summary>
    public virtual bool ShouldCompletedStageBeTracked(int stage) => stage is >= 1 and <= 10 || (stage is > 10 and <= 120 && stage % 5 == 0);

    /// <summary>Runs what has waited and then this call, or lets it wait.</summary>
    internal void Take(Action<AnalyticsPlatform> fire, bool allowQueueing)
    {
        if (Ready)
        {
            while (_eventQueue.TryDequeue(out Action<AnalyticsPlatform>? waiting)) waiting(this);
            fire(this);
        }
        else if (allowQueueing)
        {
            _eventQueue.Enqueue(fire);
        }
    }

    protected static List<CurrencyInfo> GetCurrencyDetails(Func<IUpgradeableCurrency, bool> predicate) =>
    [
        .. Currencies!.GetAllCurrencies(predicate).Where(card => card.obtained).Select(card => new CurrencyInfo
        {
            id = card.upgradeableId,
            lvl = card.currentLevel,
            qty = (int)card.Get(),
            total_earned = (int)(card.Get() + Enumerable.Range(0, card.currentLevel)
                .SelectMany(level => card.GetLevelUpgradeData(level)?.upgradeRequirements ?? [])
                .Where(requirement => requirement.requirementId == card.upgradeableId)
                .Sum(requirement => requirement.requiredAmount)),
        }),
    ];

    protected void ForgetCashEarnRate() => _cashEarnRateMax = 0;

    protected static OrderedDictionary<string, object?> ParametersOf(params ReadOnlySpan<object> sources)
    {
        OrderedDictionary<string, object?> parameters = [];
        foreach (object source in sources)
        {
            foreach (PropertyInfo property in source.GetType().GetProperties()) parameters.Add(property.Name, property.GetValue(source));
        }
        return parameters;
    }

    /// <summary>Adds one parameter for each currency that was paid.</summary>
    private static OrderedDictionary<string, object?> WithRewards(object parameters, IEnumerable<CurrencyAmount> rewards)
    {
        OrderedDictionary<string, object?> all = ParametersOf(parameters);
        foreach (CurrencyAmount reward in rewards)
        {
            string key = "reward_" + reward.currencyId;
            all[key] = (double)(all.GetValueOrDefault(key) ?? 0.0) + reward.currencyAmount;
        }
        return all;
    }
}
