using Core;

namespace Veltrane;

/// <summary>What the main game and a timed event each keep for themselves. Maps are keyed by entity id.</summary>
public abstract class BaseSaveData
{
    public StoreSavedData StoreSavedData = new();
    public Dictionary<string, CurrencySavedData> CurrencyLookup = [];

    /// <summary>The businesses of the current stage; emptied whenever a new stage begins.</summary>
    public Dictionary<string, GeneratorSavedData> GeneratorLookup = [];
    public Dictionary<string, CollectorEntitySavedData> CollectorLookup = [];

    /// <summary>Null until the first stage has begun.</summary>
    public StageSavedData? CurrentStage;
    public bool UnlockedEvents;
    public bool EventIntroShown;
    public Dictionary<string, TimedBoostSavedData> TimedBoostLookup = [];
    public Dictionary<string, UpgradeableCurrencySavedData> UpgradeableCurrencyLookup = [];
    public Dictionary<string, TimedRewardSavedData> TimedRewardLookup = [];
    public Dictionary<string, TimedCurrencySetSavedData> TimedCurrencySetLookup = [];
    public Dictionary<string, MilestoneSavedData> MilestoneLookup = [];
    public Dictionary<string, PromotionSaveData> Promotions = [];
    public Dictionary<string, ConditionSavedData> ConditionsLookup = [];

    /// <summary>Carried along for the server; the game never sets it.</summary>
    public string? LastPunchThruSequence;
    public TradeSaveData TradeSaveData = new();
    public BankSaveData BankSaveData = new();
    public InteractiveRewardSaveData InteractiveRewardSaveData = new();

    // Made on first use by the records' own Instance, and in the main branch only.
    public OfferwallSaveData? OfferwallSaveData;
    public NewsFeatureSaveData? NewsFeatureSaveData;
    public GamePassPassiveNotificationSaveData? GamePassPassiveNotificationSaveData;
    public CouponSaleSaveData? CouponSaleSaveData;

    /// <summary>What the content earned a second at the last upload.</summary>
    public double EarningsPerSecond;

    public virtual void Cleanup()
    {
        StoreSavedData = null!;
        CurrentStage = null;
        UnlockedEvents = false;
        CurrencyLookup.Clear();
        GeneratorLookup.Clear();
        UpgradeableCurrencyLookup.Clear();
        TimedBoostLookup.Clear();
        TimedRewardLookup.Clear();
        MilestoneLookup.Clear();
        Promotions.Clear();
        ConditionsLookup.Clear();
        LastPunchThruSequence = null;
        CouponSaleSaveData?.ClearData();
    }
}
