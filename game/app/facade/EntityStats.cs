using System.Numerics;
using UI;
using Veltrane;

namespace Core;

/// <summary>
/// The application's view of the model: what the player holds, by the role it plays, and where the player is. Nearly everything
/// is asked of the model anew; the services, the cards and the businesses are taken when a stage has loaded.
/// </summary>
public class EntityStats : Component
{
    // From these days on, events are shown and open. The remote configuration can only make it later.
    private const int FirstDayToShowEvents = 4;
    private const int FirstDayToOpenEvents = 5;

    private ISharedContent? _sharedContent;
    private IContent? _content;
    private ICurrencyManager _currencyManager = null!;
    private ITimedRewardsManager _timedRewardsManager = null!;
    private IModifierManager _modifierManager = null!;
    private IEconomy _economy = null!;
    private IConditionManager _conditionManager = null!;
    private IEventCalendar? _eventCalendar;
    private IStaticDataManager _staticData = null!;

    /// <summary>False until a first stage has loaded.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>Whether a timed event is played.</summary>
    public bool IsInEvent { get; private set; }

    /// <summary>The businesses of the loaded stage. Not to be changed by callers, like all lists here.</summary>
    public List<IGenerator> StageGenerators { get; private set; } = [];

    /// <summary>Characters and collectors.</summary>
    public List<IUpgradeableCurrency> AllCharacterCards { get; private set; } = [];

    /// <summary>The cards of businesses.</summary>
    public List<IUpgradeableCurrency> AllGeneratorCards { get; private set; } = [];

    /// <summary>The cash that businesses pay out.</summary>
    public string? GameCurrencyId => _content?.contentData?.GameCurrencyId;

    /// <summary>What upgrades and missing cards cost.</summary>
    public string? SoftCurrencyId => _content?.contentData?.SoftCurrencyId;

    public string? HardCurrencyId => _sharedContent?.SharedContentData?.HardCurrencyId;
    public string? AdTicketCurrencyId => _sharedContent?.SharedContentData?.AdTicketCurrencyId;
    public string? TimeSkip1HourCurrencyId => _sharedContent?.SharedContentData?.Timeskip1HourCurrencyId;
    public string? TimeSkip4HourCurrencyId => _sharedContent?.SharedContentData?.Timeskip4HourCurrencyId;
    public string? TimeSkip24HourCurrencyId => _sharedContent?.SharedContentData?.Timeskip24HourCurrencyId;

    public ICurrency? GameCurrency => CurrencyOf(GameCurrencyId);
    public ICurrency? SoftCurrency => CurrencyOf(SoftCurrencyId);
    public ICurrency? HardCurrency => CurrencyOf(HardCurrencyId);
    public ICurrency? AdTicketsCurrency => CurrencyOf(AdTicketCurrencyId);
    public ICurrency? TimeSkip1HourCurrency => CurrencyOf(TimeSkip1HourCurrencyId);
    public ICurrency? TimeSkip4HourCurrency => CurrencyOf(TimeSkip4HourCurrencyId);
    public ICurrency? TimeSkip24HourCurrency => CurrencyOf(TimeSkip24HourCurrencyId);

    public double GameCurrencyAmount => AmountOf(GameCurrencyId);
    public double SoftCurrencyAmount => AmountOf(SoftCurrencyId);
    public double HardCurrencyAmount => AmountOf(HardCurrencyId);
    public double AdTicketsCurrencyAmount => AmountOf(AdTicketCurrencyId);
    public double TimeSkip1HourCurrencyAmount => AmountOf(TimeSkip1HourCurrencyId);
    public double TimeSkip4HourCurrencyAmount => AmountOf(TimeSkip4HourCurrencyId);
    public double TimeSkip24HourCurrencyAmount => AmountOf(TimeSkip24HourCurrencyId);

    public string SoftCurrencyRarity => SharedData.SoftCurrencyRarity;
    public string GameCurrencyRarity => SharedData.GameCurrencyRarity;
    public string CharacterRarityEpic => SharedData.CharacterRarityEpic;
    public string CharacterRarityRare => SharedData.CharacterRarityRare;
    public string CharacterRarityCommon => SharedData.CharacterRarityCommon;
    public string GeneratorRarityCommon => SharedData.GeneratorRarityCommon;
    public string CharacterPowerTag => SharedData.CharacterPowerTag;

    // What each rewarded video is for.
    public string MultiplierVideoPlacementId => SharedData.MultiplierRewardedVideoId;
    public string PayoutRewardedVideoPlacementId => SharedData.PayoutRewardedVideoId;
    public string TappableRewardedVideoPlacementId => SharedData.TappableRewardedVideoId;
    public string WelcomeBackBonusVideoPlacementId => SharedData.WelcomeBackBonusRewardedVideoId;

    /// <summary>The boost that a rewarded video grants.</summary>
    public TimedBoost? VideoMultiplierTimedBoost => _modifierManager.GetModifier<TimedBoost>(_content!.contentData.MultiplierVideoTimedBoostId);

    /// <summary>The timer of the store's free crate; null in a content without one.</summary>
    public ITimedReward? StoreCoolerTimedReward =>
        _content!.contentData.TimedStoreRewardId is { Length: > 0 } id ? _timedRewardsManager.GetTimedReward(id) : null;

    public ICondition? DroneUnlockCondition => _conditionManager.GetCondition(SharedData.DroneUnlockConditionId);
    public ICondition? StoreTrunkUnlockCondition => _conditionManager.GetCondition(SharedData.TimerTrunkUnlockConditionId);

    public IContent? CurrentContent => _content;
    public string? CurrentContentId => _content?.contentData?.id;
    public bool HasActiveEvent => _eventCalendar is { HasCalendarEventItem: true };
    public IEventCalendarItem? ActiveEvent => _eventCalendar?.CurrentEventCalendarItem;

    /// <summary>Null between the end of a stage and the load of the next one.</summary>
    public IStage? CurrentStage => PexilLoader.Instance.CurrentStage;

    public string? CurrentStageId => CurrentStage?.stageData.id;

    /// <summary>-1 without a stage. Players see this number plus 1.</summary>
    public int CurrentStageIndex => CurrentStage is { } stage ? stage.StageIndex() : -1;

    /// <summary>The last stage that can be played now.</summary>
    public int MaxStageIndex
    {
        get
        {
            IContentData content = _content!.contentData;
            int remote = PexilRemoteConfig.Instance.MaxStageIndex;
            return Math.Min(content.StageIds.Length - 1, remote == -1 ? content.DefaultMaxStageIndex : remote);
        }
    }

    /// <summary>Whether the stage's goals are reached and another stage follows: what counts only in this one is soon worth nothing.</summary>
    public bool IsNextStageDue => CurrentStageIndex < MaxStageIndex && CurrentStage?.HasReachedAllGoals() == true;

    /// <summary>Needs a loaded stage, like <see cref="CompletedGoalCount"/>.</summary>
    public int ClaimedGoalCount => CurrentStage!.stageSavedData.GetNumberOfClaimedGoals();

    public int CompletedGoalCount => CurrentStage!.stageSavedData.GetNumberOfCompletedGoals();

    /// <summary>The power that the player takes into the battle at the end of the stage.</summary>
    public double GiverPower => CurrentStage is { } stage ? _economy.GetAscensionPower(stage, applyModifiers: true, excludedModifiers: null) : 0;

    /// <summary>Whether any business runs by itself.</summary>
    public bool HasAutomated => Automated.Any();

    private ISharedContentData SharedData => _sharedContent!.SharedContentData;

    private IEnumerable<IGenerator> Automated => StageGenerators.Where(generator => generator.generatorSavedData.isAutomated);

    private bool HasEvents => IsInEvent || PlayerSaveState.Instance.Root.SharedSave.UnlockedEvents;

    /// <summary>Takes services, cards and businesses anew; called each time a stage has loaded.</summary>
    public void Initialize(DependencyContainer container)
    {
        _sharedContent = container.Resolve<ISharedContent>();
        _content = container.Resolve<IContent>();
        _currencyManager = container.Resolve<ICurrencyManager>();
        _staticData = container.Resolve<IStaticDataManager>();
        _modifierManager = container.Resolve<IModifierManager>();
        _economy = container.Resolve<IEconomy>();
        _conditionManager = container.Resolve<IConditionManager>();
        _timedRewardsManager = container.Resolve<ITimedRewardsManager>();
        _eventCalendar = container.Resolve<IEventCalendar>();

        IsInEvent = _content is EventContent;
        ILookup<bool, IUpgradeableCurrency> cards = _staticData.GetAllData<IUpgradeableCurrencyData>()
            .Select(data => _currencyManager.GetCurrency(data.id)).OfType<IUpgradeableCurrency>()
            .Where(card => card.currencyData.CurrencyType is CurrencyType.CardBusiness or CurrencyType.CardCharacter or CurrencyType.CardCollector)
            .ToLookup(card => card.currencyData.CurrencyType == CurrencyType.CardBusiness);
        AllGeneratorCards = [.. cards[true]];
        AllCharacterCards = [.. cards[false]];

        if (CurrentStage?.generators is { } generators) StageGenerators = [.. generators];
        else Debug.LogError("Can't get stage generators due to a null ref");
        IsInitialized = true;
    }

    /// <summary>The stage's first place in the content; -1, with an error in the log, when it isn't one of its stages.</summary>
    public int GetStageIndex(string stageId)
    {
        int index = Array.IndexOf(_content!.contentData.StageIds, stageId);
        if (index < 0) Debug.LogError($"The stage ({stageId}) does not exist in the current content data");
        return index;
    }

    /// <summary>The first stage that has the business, from the current one or the next one on; null when it never comes again.</summary>
    public int? NextStageIndexOf(string generatorId, bool afterCurrent = false)
    {
        for (int index = CurrentStageIndex + (afterCurrent ? 1 : 0); index <= MaxStageIndex; index++)
        {
            if (Array.Exists(_staticData.GetData<IStageData>(_content!.contentData.StageIds[index])!.generatorStageDatas, entry => entry.generatorId == generatorId)) return index;
        }
        return null;
    }

    /// <summary>How far the claimed goals are toward the end of the stage, from 0 to 1.</summary>
    public float GetStageCompletionAmount() =>
        Math.Clamp((float)ClaimedGoalCount / CurrentStage!.stageData.numberOfGoalsRequired, 0f, 1f);

    /// <summary>Whether players hear of timed events.</summary>
    public bool LimitedEventShowConditionMet() => HasEvents || HasReached(FirstDayToShowEvents, PexilRemoteConfig.Instance.EventNotificationStage);

    /// <summary>Whether timed events can be entered. Once they can, they stay open.</summary>
    public bool LimitedEventUnlockConditionMet()
    {
        if (HasEvents) return true;
        if (!HasReached(FirstDayToOpenEvents, PexilRemoteConfig.Instance.EventUnlockStage)) return false;
        PlayerSaveState.Instance.CurrentSave.UnlockedEvents = true;
        PlayerSaveState.Instance.Root.SharedSave.UnlockedEvents = true;
        return true;
    }

    public ICurrency? GetCurrency(string currencyId) => _currencyManager.GetCurrency(currencyId);

    /// <summary>Null for an unknown id. A currency that is no card is an error.</summary>
    public IUpgradeableCurrency? GetUpgradeableCurrency(string currencyId) => (IUpgradeableCurrency?)GetCurrency(currencyId);

    public double GetCurrencyAmount(string currencyId) => _currencyManager.GetCurrencyAmount(currencyId);

    public ICurrency[] GetAllCurrenciesOfTagOrRarity(string rarityId) => _currencyManager.GetAllCurrenciesOfTagOrRarity(rarityId);

    public double GetCurrencyCost(ICurrency currency, double amount) => currency.GetExchangeValue() * amount;

    /// <summary>What so many of the item cost in soft currency: whole numbers, and never nothing.</summary>
    public ItemCost GetItemCost(string itemId, double amount) =>
        new(SoftCurrencyId, Math.Max(1, Math.Truncate(GetCurrencyCost(GetCurrency(itemId)!, amount))));

    /// <param name="location">Where on the screen the gain comes from.</param>
    public void AddCurrencyAmount(
        string currencyId, double amount, string source, Vector2 location, SprayVisuals sprayVisuals, ParticleCount particleCount) =>
        _currencyManager.AddCurrencyAmount(currencyId, amount, source, location, sprayVisuals, particleCount);

    public void RemoveCurrencyAmount(string currencyId, double amount, string source) =>
        _currencyManager.RemoveCurrencyAmount(currencyId, amount, source);

    /// <summary>What the automated businesses of the stage pay.</summary>
    public double CalculateEarningsPerSecond() => Automated.Sum(generator => generator.payoutCurrencyPerSecond);

    /// <summary>What they pay in so many seconds.</summary>
    public double CalculateEarningsAt(double timeOffset) => Automated.Sum(generator => generator.payoutCurrencyPerSecond * timeOffset);

    /// <summary>What those pay a second that end a cycle in less than this time.</summary>
    public double CalculateEarningsInGivenTimeInSeconds(double givenTime) =>
        Automated.Where(generator => generator.speed < givenTime).Sum(generator => generator.payoutCurrencyPerSecond);

    /// <summary>Moves the cycles that players started by hand on by so many seconds.</summary>
    public void SkipNonAutomatedGeneratorsForward(double timeOffset)
    {
        foreach (IGenerator generator in StageGenerators.Where(generator => !generator.generatorSavedData.isAutomated))
            generator.generatorState!.RefreshTimer(timeOffset);
    }

    private bool HasReached(int day, int remoteDay) => CurrentStageIndex + 1 >= Math.Max(day, remoteDay);

    private ICurrency? CurrencyOf(string? currencyId) => currencyId is null ? null : _currencyManager.GetCurrency(currencyId);

    /// <summary>Nothing between two contents, when the header's last icons still land and ask.</summary>
    private double AmountOf(string? currencyId) => currencyId is null ? 0 : _currencyManager.GetCurrency(currencyId, silentFailure: true)?.Get() ?? 0;
}
