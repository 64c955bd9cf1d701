/*
 * Builds the collections' scene on start: a container of its own, the map from a template, and
 * then the anchors, the unlock animation and the stage display around that map. The visit begins
 * with the modal for new rewards if there are some, otherwise with a scroll to a plot.
 * ReturnToMainGame ends it: a loading screen covers the change, the main game's objects are
 * switched on again, and a task unloads the scene. SetObjectsToReactivateOnExit has to be called
 * before that, or nothing is switched back on.
 */
using System.Collections;
using Core;
using Core.Analytics;
using Features.TabletScreenSupport;
using Server;
using UI.Modals;
using UI.Screens;
using Veltrane;
using Vuxo.ManagerHandlerContract;

namespace UI;

/// <summary>Sets up the collections' scene, and brings the main game back when the player leaves it.</summary>
public class CollectionsFeatureInitializer : Component
{
    public const string SceneName = "collectionsScene";

    private const float SecondsBeforeScroll = 0.5f;

    [Authored]
    private CollectionsStageDisplay _collectionsStageDisplay = null!;

    [Authored]
    private ScrollView _scrollRect = null!;

    [Authored]
    private LayoutRect _contentRoot = null!;

    [Authored]
    private Button _exitButton = null!;

    [Authored]
    private Template _collectionsMapTemplate = null!;

    [Authored]
    private ScreenManager _screenManager = null!;

    [Authored]
    private CollectionsFeatureUnlockAnimation _unlockAnimations = null!;

    [Authored]
    private MapVisualsLayerController _mapVisualsLayerController = null!;

    [Authored]
    private AnchorHandler _anchorHandler = null!;

    private IReadOnlyList<SceneObject> _objectsToReactivateOnExit = [];
    private bool _initialized, _isLeaving;

    /// <summary>
    /// Stays false until OnStarted has made the map, so whoever checks this first doesn't meet a
    /// CollectionsMap that is still null.
    /// </summary>
    public bool IsActive => Object.ActiveInTree && _initialized;

    /// <summary>The scene's own, which only opens dialogs.</summary>
    public ScreenManager ScreenManager => _screenManager;

    public CollectionsFeatureUnlockAnimation UnlockAnimations => _unlockAnimations;

    public CollectionsStageDisplay CollectionsStageDisplay => _collectionsStageDisplay;

    public Button ExitButton => _exitButton;

    public AnchorHandler AnchorHandler => _anchorHandler;

    public CollectionsMap CollectionsMap { get; private set; } = null!;

    /// <summary>What was switched off on the way in, in the order in which it is to come back.</summary>
    public void SetObjectsToReactivateOnExit(IReadOnlyList<SceneObject> objects) => _objectsToReactivateOnExit = objects;

    /// <summary>Unveils the new prizes. They count as shown from now on, however far the player watches.</summary>
    public void PlayUpgradeAnimation()
    {
        // Has to come first: it takes the list of plots to animate at once, before SaveItems marks
        // the prizes as shown.
        _unlockAnimations.ShowAnimation();
        CollectionsMap.SaveItems(setAnimationShown: true);
        Save();
    }

    public void ReturnToMainGame()
    {
        // A second click during the exit would otherwise start Leave again and unload the scene
        // twice. The flag is never reset, as the scene doesn't outlast the exit.
        if (_isLeaving) return;
        _isLeaving = true;
        StartRoutine(Leave());
    }

    protected override void OnStarted()
    {
        DependencyContainer container = BuildContainer();
        // Not awaited, so the setup below doesn't wait for it to finish; a failure is only logged.
        _screenManager.Initialize(container, CancellationToken.None).DoNotAwait();

        CollectionsMap map = CollectionsMap = _collectionsMapTemplate.Create<CollectionsMap>(_contentRoot);
        map.Node.SetAsFirstSibling();
        map.Initialize(_anchorHandler, container);
        _scrollRect.Content = _contentRoot;
        _anchorHandler.Initialize();
        _unlockAnimations.Initialize(map, container, _collectionsStageDisplay);
        _collectionsStageDisplay.Initialize(map, _screenManager);

        // The scroll is left out when there are new rewards, because the unlock animation moves
        // the view to each of their plots itself.
        if (map.HasRewardsToAnimate) _screenManager.ShowModal<CollectionsNewRewardModal>(forceToTopOfQueue: false)?.Initialize(map, this);
        else StartRoutine(ScrollToFirstEmptyPlot());
        _exitButton.Clicked.Add(ReturnToMainGame);
        _initialized = true;

        // The last argument only tells whether there are new rewards, as 1 or 0, not how many.
        AnalyticsMediator.Report(platform =>
            platform.OnCollectionsEntered(map.CollectionItems, map.RewardCurrenciesOwnedCount, map.AllRewardCurrenciesCount, map.HasRewardsToAnimate ? 1 : 0));
        StartRoutine(ApplyLayers());
    }

    /// <summary>The manager sleeps with the main game, but the window can still be resized.</summary>
    protected override void OnFrame() => ManagerContract<AspectRatioManager, AspectRatioHandler>.GetManager()?.FollowScreen();

    private static void Save() => UserService.Instance.UserSaver.RequestSave(immediately: true, critical: false).DoNotAwait();

    /// <summary>Outlives the scene, and so is no routine.</summary>
    private static async Task FinishUnloading(CollectionsLoadingScreen cover)
    {
        // Works with no member of this component, which goes with the scene. The scene must still
        // be loaded here, since the result of Find is used unchecked.
        await Scenes.Unload(Scenes.Find(SceneName)!).Task;
        // Collected after the unload, when the scene's objects can be freed, and while the cover
        // still hides a pause.
        GarbageCollector.Collect();
        await Clock.Delay(50);
        cover.SetProgress(100);
        await Clock.Delay(200);
        cover.Object.SetActive(false);
        cover.Object.Destroy();
    }

    /// <summary>
    /// The scene gets its own screen manager and map layers, while the plot points, currencies and
    /// action layer are the main game's, so both work on the same ones. Whatever a component
    /// resolves from this container has to be bound here.
    /// </summary>
    private DependencyContainer BuildContainer()
    {
        DependencyContainer game = PexilLoader.Instance.DependencyContainer!, scene = new();
        scene.Bind(_mapVisualsLayerController);
        scene.Bind(_screenManager);
        scene.Bind(game.Resolve<IPlotPointService>());
        scene.Bind(game.Resolve<ICurrencyManager>());
        scene.Bind(game.Resolve<ActionLayer>());
        return scene;
    }

    private IEnumerator ApplyLayers()
    {
        // The map was only made in this frame, so its layout is rebuilt before the layers and the
        // size of the content are derived from it.
        yield return WaitForFrameEnd.Instance;
        Layout.RebuildNow(CollectionsMap.Rect);
        _mapVisualsLayerController.ApplyLayers();
        _mapVisualsLayerController.ResizeTo(_contentRoot, CollectionsMap.Rect);
    }

    private IEnumerator ScrollToFirstEmptyPlot()
    {
        // The map is asked for the anchor only after the wait, so the target is the one that holds
        // by then.
        yield return new WaitSeconds(SecondsBeforeScroll);
        _anchorHandler.GoToAnchor(CollectionsMap.GetLastFilledRewardPlotAnchor());
    }

    private IEnumerator Leave()
    {
        CollectionsMap map = CollectionsMap;
        AnalyticsMediator.Report(platform => platform.OnCollectionsExited(map.RewardCurrenciesOwnedCount, map.AllRewardCurrenciesCount));
        Task covering = PexilLoader.Instance.DependencyContainer!.Resolve<ContentLoader>().ShowCollectionsLoadingScreen(enteringCollections: false);
        // A routine can't await a task, so it checks in each frame. A failed or cancelled task
        // also counts as completed and doesn't hold up the exit.
        yield return new WaitUntil(() => covering.IsCompleted);
        // Inactive objects are searched too, so the cover is found even if it is switched off; it
        // is then activated.
        CollectionsLoadingScreen cover = SceneObject.FindAny<CollectionsLoadingScreen>(inactive: true)!;
        cover.Object.SetActive(true);
        cover.SetProgress(20);

        Save();
        // Lets a frame pass, so that the cover can be drawn at 20 before the work goes on.
        yield return null;
        cover.SetProgress(60);

        // Done before the unload starts, so the main game is already back when this scene goes.
        foreach (SceneObject part in _objectsToReactivateOnExit) part.SetActive(true);
        // Dialogs that came during the visit have waited.
        PexilLoader.Instance.DependencyContainer!.Resolve<ScreenManager>().UpdateModalQueue();
        FinishUnloading(cover).DoNotAwait();
    }
}
