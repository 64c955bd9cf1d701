using System.Collections;
using System.Numerics;
using Core;
using Core.Analytics;
using Features.GamePass;
using Features.NudgeFeature;
using Services.AssetBundles;
using UI.EventButton;
using Veltrane;

namespace UI.Screens;

/// <summary>
/// The town: it scrolls, with a business on each of its places and the goals of the day above. What belongs to this screen
/// reaches the rest of it through here.
/// </summary>
public class MainScreen : GameScreen
{
    /// <summary>Beginners up to this day are shown what to tap.</summary>
    private const int StagesWithHints = 2;

    /// <summary>How long the button for the number of customers lets presses pass where the player's next one is meant for a screen's X.</summary>
    private const float RestSecondsAfterReturn = 1.5f;

    private const string WorkerIcon = "<sprite=\"Icon_Worker\" index=0 tint=1>";

    [Authored(Optional = true)]
    private StagePanel stagePanel = null!;

    /// <summary>Chooses how many customers a tap buys.</summary>
    [Authored]
    private Button _upgradeMode = null!;

    [Authored]
    private Label _upgradeModeDisplay = null!;

    [Authored]
    private ScrollView _scrollRect = null!;

    [Authored]
    private EventButtonMain eventButtonMain = null!;

    [Authored]
    private OfferWallMap offerwallMapButton = null!;

    [Authored]
    private NewsFeatureMap newsFeatureMapButton = null!;

    [Authored]
    private CouponSaleMap couponSaleMapButton = null!;

    [Authored]
    private SmartActionIndicator _smartActionIndicator = null!;

    [Authored]
    private SceneObject _goalsDisplay = null!;

    [Authored]
    private GamePassButton _gamePassButton = null!;

    [Authored]
    private NudgeButton _nudgeButton = null!;

    [Authored]
    private DroneController droneController = null!;

    /// <summary>How often the helper visits automated businesses, in visits a second.</summary>
    [Authored]
    private float _indicatorRateBase;

    [Authored]
    private float _indicatorRatePerRoom;

    [Authored]
    private Template _automateCharacterPrefab = null!;

    [Authored]
    private ActionItemManager _actionItemManager = null!;

    [Authored]
    private SceneObject _actionArrows = null!;

    [Authored]
    public MainScreenUpgradeAnimation _upgradeAnimations = null!;

    private readonly Dictionary<string, GeneratorRow> _generatorRowLookup = [];
    private IActionManager _actionManager = null!;
    private EntityStats _entityStats = null!;
    private List<GeneratorRow> _generatorPanels = [];
    private bool _hasAutoScrolledToFirstBusiness;
    private AutomatedGeneratorIndicators? _automatedGeneratorIndicators;
    private string? _loadedMap;

    public Map Map { get; set; } = null!;

    public ActionItemManager ActionItemManager => _actionItemManager;

    public MainScreenUpgradeAnimation UpgradeAnimation => _upgradeAnimations;

    public StagePanel StagePanel => stagePanel;

    public StageProgressDisplay? StageProgressDisplay => stagePanel.StageProgressDisplay;

    public EventProgressDisplay? EventProgressDisplay => stagePanel.EventProgressDisplay;

    /// <summary>From the last business of the day to the first.</summary>
    public List<GeneratorRow> generatorPanels => _generatorPanels;

    public Button UpgradeMode => _upgradeMode;

    public SceneObject GoalDisplay => _goalsDisplay;

    public SceneObject ActionArrows => _actionArrows;

    public EventButtonMain EventButton => eventButtonMain;

    public GamePassButton GamePassButton => _gamePassButton;

    public NudgeButton NudgeButton => _nudgeButton;

    public string upgradeModeLabel => GameSettings.UpgradeMax ? "MAX" : "+1";

    /// <summary>Whether the player can use the town now.</summary>
    public bool IsActive => Object.ActiveInTree && _initialized;

    /// <summary>Builds the town of the current stage. Called at every load of a stage; a failure leaves the screen uninitialized.</summary>
    public async Task InitializeAsync(DependencyContainer container)
    {
        base.Initialize(container);
        _initialized = false;
        _entityStats = container.Resolve<EntityStats>();
        _actionManager = container.Resolve<IActionManager>();
        await SpawnMap();
        AnchorHandler!.Initialize();
        _upgradeAnimations.Initialize(this, container);
        SpawnBusinesses();
        _smartActionIndicator.Initialize(container, [.. _generatorPanels]);
        DestroySparePlaces();
        Map.isFlipped = _entityStats.StageGenerators.Count % 2 == 0;
        Map.FlipImage();
        ShowUpgradeMode();
        _upgradeMode.Clicked.Add(ChangeUpgradeMode);
        stagePanel = Get<StagePanel>()!;
        stagePanel.Initialize(container);
        SpawnIndicators();
        SpawnDrone();
        eventButtonMain.Initialize(container);
        offerwallMapButton.Initialize(container);
        newsFeatureMapButton.Initialize(container);
        _nudgeButton.Initialize(container);
        couponSaleMapButton.Initialize(container);
        _actionItemManager.Initialize();
        if (!_hasAutoScrolledToFirstBusiness) StartRoutine(ScrollToFirstBusiness());
        _initialized = true;
    }

    public override void Show()
    {
        base.Show();
        // A dialog has led here, from a screen that the player is about to close: its X stood where that button is.
        if (DependencyContainer.Resolve<ScreenManager>().ActiveModal is not null) RestUpgradeMode();
    }

    /// <summary>Lets presses on the button for the number of customers pass for a moment.</summary>
    public void RestUpgradeMode() => _upgradeMode.Rest(RestSecondsAfterReturn);

    /// <summary>The row of that business. One that isn't there is an error: look into <see cref="generatorPanels"/> first.</summary>
    public GeneratorRow GetGeneratorRow(string generatorId) => _generatorRowLookup.GetValueOrDefault(generatorId)
        ?? throw new KeyNotFoundException($"Generator [{generatorId}] does not exist on the main screen, check contains first");

    /// <summary>Only the first two days have hints.</summary>
    public void EnableSmartActionIndicator()
    {
        if (_entityStats.CurrentStageIndex < StagesWithHints) _smartActionIndicator.Enabled = true;
    }

    public void DisableSmartActionIndicator() => _smartActionIndicator.Enabled = false;

    /// <summary>Gives no hints until help is hired there.</summary>
    public void SaveUpFor(IGenerator business) => _smartActionIndicator.SaveUpFor(business);

    /// <summary>Shows in the town what the card's new level does.</summary>
    public void PlayUpgradeAnimation(IUpgradeableCurrency currency) => _upgradeAnimations.ShowAnimation(currency);

    public void ChangeUpgradeMode()
    {
        GameSettings.UpgradeMax = !GameSettings.UpgradeMax;
        ShowUpgradeMode();
        _actionManager.DispatchEventImmediate(_actionManager.GetEvent<GeneratorUnitIncrementModeChangedEvent>());
        AnalyticsMediator.Report(platform => platform.OnUpgradeMaxToggled(GameSettings.UpgradeMax));
    }

    protected override void OnDestroyed()
    {
        if (_loadedMap is not null) DependencyContainer.TryResolveNullable<IAssetManager>()?.ReleaseAsset(_loadedMap);
    }

    private async Task SpawnMap()
    {
        _loadedMap = _entityStats.CurrentStage!.VisualData!.Map.Name;
        Template template = await DependencyContainer.Resolve<IAssetManager>().GetRemoteAsset<Template>(_loadedMap!).LoadAssetAsync();
        Map = template.Create<Map>(_scrollRect.Node);
        Map.Initialize(this);
        _scrollRect.Content = Map.Rect;
    }

    private void SpawnBusinesses()
    {
        _generatorPanels = [];
        _generatorRowLookup.Clear();
        Template left = VisualDataManager.Instance.GetGeneratorRowLeft()!, right = VisualDataManager.Instance.GetGeneratorRowRight()!;
        List<IGenerator> generators = _entityStats.StageGenerators;
        GeneratorPlaceholder[] places = Map.GeneratorPlaceholders;
        for (int i = generators.Count - 1; i >= 0; i--)
        {
            if (i >= places.Length)
            {
                throw new InvalidOperationException(
                    $"Map {Map.Object.Name} only has {places.Length} slots, but we have {generators.Count} generators!");
            }
            // The templates are inactive, so that a row knows its business before it is first enabled.
            var row = (places[i].Left ? left : right).Create<GeneratorRow>(places[i].Node, active: false);
            row.Initialize(DependencyContainer, this, generators[i]);
            places[i].Object.SetActive(true);
            row.Object.SetActive(true);
            _generatorPanels.Add(row);
            _generatorRowLookup.Add(generators[i].generatorData.id, row);
            AddAnchors(row);
            if (Map.GetMapCharacterGenerator() is { } people) AddAnchors(people);
        }
    }

    private void AddAnchors(Component row)
    {
        foreach (Anchor anchor in row.GetAllInChildren<Anchor>()) AnchorHandler!.AddAnchor(anchor);
    }

    private void DestroySparePlaces()
    {
        foreach (GeneratorPlaceholder place in Map.GeneratorPlaceholders.Skip(_entityStats.StageGenerators.Count))
        {
            // Destruction waits for the end of the frame, and the town is measured before that.
            place.Object.SetActive(false);
            place.Object.Destroy();
        }
    }

    private void ShowUpgradeMode() => _upgradeModeDisplay.Text = upgradeModeLabel + WorkerIcon;

    private void SpawnIndicators()
    {
        if (_automatedGeneratorIndicators is not null) return;
        _automatedGeneratorIndicators = Object.Add<AutomatedGeneratorIndicators>();
        _automatedGeneratorIndicators.Initialize(_indicatorRateBase, _indicatorRatePerRoom, _automateCharacterPrefab, this);
    }

    private void SpawnDrone()
    {
        IStage stage = _entityStats.CurrentStage!;
        if (stage.VisualData?.DroneTemplate is not { } drone)
        {
            Debug.LogError($"No drone prefab set for {_entityStats.CurrentContentId}-{stage.stageData.id}");
            return;
        }
        droneController.SpawnDrone(drone);
        droneController.Node.SetParent(Map.GetVideoRewardPositionObject().Node);
        droneController.Node.LocalPosition = Vector3.Zero;
    }

    private IEnumerator ScrollToFirstBusiness()
    {
        yield return null;
        AnchorHandler!.GoToAnchor(_generatorPanels[^1].GeneratorId + ":TOP", () => _hasAutoScrolledToFirstBusiness = true);
    }
}
