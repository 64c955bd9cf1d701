using System.Text.Json;
using System.Text.Json.Nodes;
using Core;
using Core.Json;
using Extensions;
using Veltrane;

namespace Tests.Model.Economy;

/// <summary>
/// The economy on its own: the model's services, and one stage with the businesses that a test or a benchmark builds.
/// Everything is authored as in the game, with the members that matter there. Closing the town gives its save,
/// from which another can open later.
/// </summary>
internal sealed class Town : GameModel
{
    public const string Cash = "cash";
    private const string StageId = "town001";

    private readonly List<Generator> _businesses = [];
    private readonly List<IGoalData[]> _goals = [];
    private readonly RarityData _rarity = new();
    private readonly Dictionary<string, IModifierCategoryData> _categories = new()
    {
        ["payout"] = new GeneratorPayoutModifierCategoryData("payout", 0, ModifierOperator.MULTIPLY),
        ["speed"] = new GeneratorSpeedModifierCategoryData("speed", 0, ModifierOperator.MULTIPLY),
        ["unit_cost"] = new GeneratorUnitCostModifierCategoryData("unit_cost", 0, ModifierOperator.MULTIPLY),
        ["collector_payout"] = new CollectorPayoutModifierCategoryData("collector_payout", 0, ModifierOperator.MULTIPLY),
    };

    private Stage? _stage;

    public Town(string? save = null) : base(save, services => new TownLoader(services))
    {
        ((TownLoader)Container.Resolve<ILoaderService>()).Town = this;
        Content = new Veltrane.Content(new ContentParameters
        {
            contentData = Author<ContentData>(new { id = "town", gameCurrencyId = Cash, softCurrencyId = "soft", stageIds = new[] { StageId } }),
            contentSavedData = PlayerSaveState.Instance.Root.MainSave.ContentSavedData,
            contentInfo = new ContentInfo { id = "town" },
            actionManager = Bus,
            timerService = Timers,
        });
        AddCurrency(Cash);
        if (save is null) Stamp();
    }

    public Veltrane.Content Content { get; set; }

    /// <summary>Has the businesses and goals that were there when it was first asked for.</summary>
    public Stage Stage => _stage ??= new Stage(new StageParameters
    {
        stageData = new StageData(StageId, 0, null, [], [.. _goals.Select(slot => new GoalDataSequence(Array.ConvertAll(slot, goal => goal.id)))], 0, ""),
        stageSavedData = StageSave,
        generators = [.. _businesses],
        goals = [.. _goals.Select((slot, index) => Array.ConvertAll(slot, goal => CreateGoal(goal, index)))],
        actionManager = Bus,
        currencyManager = Currencies,
        rewardManager = Rewards,
    });

    private static StageSavedData StageSave =>
        PlayerSaveState.Instance.CurrentSave.CurrentStage ??= new StageSavedData { stageID = StageId };

    public double CashHeld => Currencies.GetCurrencyAmount(Cash);

    /// <summary>Reads a record as designers write it, from an object with the members that matter.</summary>
    public static T Author<T>(object members) =>
        JsonSerializer.SerializeToNode(members)!.Deserialize<T>(JsonForms.Authored)!;

    public void AddCurrency(string id, CurrencyType type = CurrencyType.Currency)
    {
        var data = Author<CurrencyData>(new { id, currencyType = type.ToString(), defaultAvailable = true });
        Currencies.RegisterCurrency(new Currency(new CurrencyParameters
        {
            currencyData = data,
            currencySavedData = PlayerSaveState.Instance.CurrentSave.CurrencyLookup.DefaultGet(id),
            rarityData = _rarity,
            actionManager = Bus,
        }));
    }

    public void Give(string id, double amount) => Currencies.SetCurrencyAmount(id, amount, "test");

    /// <summary>A card with these prices for each next level, paid in cards, and one modifier.</summary>
    public UpgradeableCurrency AddCard(string id, double[] cardsForLevel, object modifier)
    {
        var data = Author<UpgradeableCurrencyData>(new
        {
            id,
            currencyType = nameof(CurrencyType.CardBusiness),
            defaultAvailable = true,
            upgradeLevelDatas = cardsForLevel.Append(1)
                .Select(cards => new { upgradeRequirements = new[] { new { requirementId = id, requiredAmount = cards } } }),
            upgradeableCurrencyModifierDatas = new[] { modifier },
        });
        var card = new UpgradeableCurrency(new UpgradeableCurrencyParameters
        {
            currencyData = data,
            currencySavedData = PlayerSaveState.Instance.CurrentSave.UpgradeableCurrencyLookup.DefaultGet(id),
            rarityData = _rarity,
            actionManager = Bus,
            currencyManager = Currencies,
        });
        Currencies.RegisterCurrency(card);
        Register(card);
        return card;
    }

    /// <summary>A modifier that multiplies the payout of one business, or of all, by the amount of its level.</summary>
    public object PayoutModifier(string? businessId, params double[] amounts) =>
        new { affectAll = businessId is null, modifiableId = businessId, modifierCategoryId = "payout", amounts };

    public TimedBoost AddBoost(string id, int duration, int maxDuration, params object[] modifiers)
    {
        var data = Author<TimedBoostData>(new { id, duration, maxDuration, modifierDatas = modifiers });
        var boost = (TimedBoost)data.CreateBoost(Modifiers, Bus);
        Register(boost);
        boost.Load(Timers);
        return boost;
    }

    public void AddReward(string id, string currencyId, double amount)
    {
        var data = Author<CurrencyRewardData>(new { id, currencyId, min = amount, max = amount });
        Rewards.RegisterReward(data.CreateReward(Currencies, Rewards, Bus, Content));
    }

    /// <summary>
    /// A business that pays 10 cash every 10 seconds for each unit. <paramref name="balance"/> changes its numbers, and
    /// <paramref name="targets"/> are its unit targets, each with the reward "target" and its number of units.
    /// </summary>
    public Generator AddBusiness(string id, object? balance = null, int[]? targets = null, string[]? cards = null)
    {
        var numbers = (JsonObject)JsonSerializer.SerializeToNode(new
        {
            id,
            costToBuy = 100,
            buyCurrencyId = Cash,
            costToAutomate = 1000,
            automateCurrencyId = Cash,
            basePayout = 10,
            payoutCurrencyId = Cash,
            baseGeneratorUnitCost = 100,
            generatorUnitCurrencyId = Cash,
            rampingCoefficient = 1.5,
            baseSpeed = 10,
        })!;
        foreach ((string name, JsonNode? value) in (JsonObject)JsonSerializer.SerializeToNode(balance ?? new { })!)
            numbers[name] = value?.DeepClone();

        foreach (int units in targets ?? [])
            Data.AddData(new GeneratorUnitTargetData($"{id}_{units}", units, $"target{units}"));
        var business = new Generator(new GeneratorParameters
        {
            generatorData = new GeneratorData(id, [], cards ?? [], true, new GeneratorRequirementIncrementData()),
            generatorBalanceData = numbers.Deserialize<GeneratorBalanceData>(JsonForms.Authored)!,
            generatorSavedData = PlayerSaveState.Instance.CurrentSave.GeneratorLookup.DefaultGet(id),
            generatorUnitTargetSequence = new GeneratorUnitTargetSequence(new GeneratorUnitTargetSequenceParameters
            {
                generatorUnitTargetSequenceData =
                    new GeneratorUnitTargetSequenceData(id, Array.ConvertAll(targets ?? [], units => $"{id}_{units}")),
                staticDataManager = Data,
            }),
            currencyManager = Currencies,
            economy = Formulas,
            modifierManager = Modifiers,
            actionManager = Bus,
            timerService = Timers,
            difficultyManager = new DifficultyManager(),
        });
        Register(business);
        _businesses.Add(business);
        return business;
    }

    /// <summary>A business that the player already owns, so many units of it, and has automated on request.</summary>
    public Generator AddOwnedBusiness(string id, object? balance = null, int units = 1, bool automated = true)
    {
        GeneratorSavedData saved = PlayerSaveState.Instance.CurrentSave.GeneratorLookup.DefaultGet(id);
        if (!saved.isPurchased)
        {
            saved.generatorUnit = units;
            saved.isAutomated = automated;
            saved.BeginProduction(Timers.now);
        }
        return AddBusiness(id, balance);
    }

    /// <summary>A slot that offers these goals one after the other.</summary>
    public void AddGoals(params IGoalData[] slot) => _goals.Add(slot);

    /// <summary>The running timers that the states of a business have started.</summary>
    public IEnumerable<TimerSubscription> TimersOf(Generator business) =>
        Timers.subscriptions.Values.Where(timer => business.allGeneratorStates.Any(state => state == timer.listener));

    /// <summary>Begins the stage, which pays for the time since the town closed.</summary>
    public Town Open()
    {
        PexilLoader.Instance.LoadContent();
        Content.BeginStage(Stage);
        return this;
    }

    /// <summary>Ends the stage and gives the save. The town is not to be used any more.</summary>
    public string Close()
    {
        Stamp();
        Content.EndStage();
        VeltraneLoader.Instance.UnloadServices();
        return WriteSave();
    }

    private IGoal CreateGoal(IGoalData goal, int slot) => goal.CreateGoal(
        StageSave.goalSequenceSavedData.DefaultGet(slot, () => new GoalSequenceSavedData(slot))!, new DifficultyManager(), Bus);

    /// <summary>As every save does: the time away counts from here.</summary>
    private void Stamp() => Content.contentSavedData.timeModified = TimerUtil.ToTimestampMs(Clock.UtcNow);

    private void Register(IModifier modifier)
    {
        foreach (IModifierData data in modifier.modifierDataCollection.modifierDatas) data.Load(_categories[data.modifierCategoryId]);
        Modifiers.RegisterModifier(modifier);
    }

    /// <summary>Loads the town that a test has built in place of an authored content.</summary>
    private sealed class TownLoader(DependencyContainer services) : LoaderService(services)
    {
        public Town Town { get; set; } = null!;

        public override IContent LoadContent(ContentInfo contentInfo) => Town.Content;
    }
}
