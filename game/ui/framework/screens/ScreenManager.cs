using System.Collections;
using Core.Analytics;
using UI;
using UI.Screens;
using Veltrane;
using Vuxo.Audio;

namespace Core;

/// <summary>
/// Shows everything that players see above the scene: one screen at a time with the bars above and below it, the dialogs by
/// priority and in turn, and the battle at the end of a stage.
/// </summary>
public partial class ScreenManager : Component
{
    [Authored(Optional = true)]
    private Template? _headerScreen;

    [Authored(Optional = true)]
    private Template? _footerScreen;

    [Authored(Optional = true)]
    private List<SpawnableScreen> _spawnableScreens = [];

    [Authored(Optional = true)]
    public string soundOpenScreen = "";

    [Authored(Optional = true)]
    public string soundCloseScreen = "";

    [Authored(Optional = true)]
    private Template? _battleScreenPrefab;

    private readonly Dictionary<GameScreen.Type, Template> _spawnableScreenDictionary = [];
    private Dictionary<GameScreen.Type, GameScreen> _spawnedScreens = [];
    private DependencyContainer? _dependencyContainer;
    private IPlotPointService? _plotPointService;
    private EntityStats? _entityStats;
    private GameScreen.Type _currentScreen = GameScreen.Type.MainScreen;
    private MainScreen? _mainScreen;
    private BossBattleController? _spawnedBossBattleScreen;

    /// <summary>Told the new type at every change of the screen.</summary>
    public event Action<GameScreen.Type>? OnScreenChange;

    /// <summary>Whether screens and dialogs can be seen.</summary>
    public bool Initialized { get; private set; }

    /// <summary>From the start of the battle until the next stage has loaded.</summary>
    public bool InBossBattle { get; private set; }

    public bool IsShowingError => StaticErrorDisplay.Instance.IsDebugScreenShowing();

    /// <summary>Setting it shows that screen with fresh contents, also when it is the current one.</summary>
    public GameScreen.Type CurrentScreen
    {
        get => _currentScreen;
        set
        {
            GameScreen.Type previous = _currentScreen;
            _currentScreen = value;
            ChangeScreen(value, previous);
        }
    }

    /// <summary>Null when there is no screen of the current type.</summary>
    public GameScreen? GetActiveScreen => _spawnedScreens.GetValueOrDefault(_currentScreen);

    public HeaderScreen? HeaderScreen { get; private set; }

    public FooterScreen? FooterScreen { get; private set; }

    private bool IsTutorialPlaying => _plotPointService is { plotPointController.isPlaying: true };

    /// <summary>Called at every load of a stage.</summary>
    public async Task Initialize(DependencyContainer container, CancellationToken cancellationToken)
    {
        await EarlyInitalize(container);
        await LateInitalize(container, cancellationToken);
    }

    /// <summary>From here on, dialogs can be opened.</summary>
    public Task EarlyInitalize(DependencyContainer container)
    {
        _dependencyContainer = container;
        _plotPointService = container.Resolve<IPlotPointService>();
        SoundCloseModal = soundCloseModal;
        RegisterModals();
        return Task.CompletedTask;
    }

    /// <summary>Makes screens and bars, over a few frames.</summary>
    public virtual async Task LateInitalize(DependencyContainer container, CancellationToken cancellationToken)
    {
        InBossBattle = false;
        _entityStats = container.Resolve<EntityStats>();
        ModalCanvas.Camera = HighPriorityCanvas.Camera = Camera.Main;
        foreach (SpawnableScreen screen in _spawnableScreens)
            _spawnableScreenDictionary[screen.ScreenType] = _entityStats.IsInEvent ? screen.ScreenPrefabEvents ?? screen.ScreenPrefab : screen.ScreenPrefab;
        await NextFrame(cancellationToken);

        CurrentScreen = GameScreen.Type.MainScreen;
        await NextFrame(cancellationToken);

        HeaderScreen = Spawn<HeaderScreen>(_headerScreen);
        FooterScreen = Spawn<FooterScreen>(_footerScreen);
        BindToActions();
        await NextFrame(cancellationToken);
        Initialized = true;
    }

    /// <summary>The screen of that type, which must be there.</summary>
    public GameScreen GetScreen(GameScreen.Type type) => _spawnedScreens[type];

    public bool TryGetScreen(GameScreen.Type type, out GameScreen? screen) => _spawnedScreens.TryGetValue(type, out screen);

    public void HideAllScreens()
    {
        foreach (GameScreen screen in _spawnedScreens.Values) screen.Object.SetActive(false);
    }

    public void JumpToCharacterAnchor(string characterCardId) =>
        JumpToScreenAnchor<CharacterUpgradeScreen>(GameScreen.Type.CharacterScreen, screen => screen.JumpToAnchor(characterCardId));

    public void JumpToRenovationAnchor(string generatorCardId) =>
        JumpToScreenAnchor<RenovateScreen>(GameScreen.Type.RenovateScreen, screen => screen.JumpToAnchor(generatorCardId));

    public void JumpToStoreAnchor(StoreScreen.StoreAnchors storeAnchor) =>
        JumpToScreenAnchor<StoreScreen>(GameScreen.Type.StoreScreen, screen => screen.JumpToAnchor(storeAnchor));

    /// <summary>Whether nothing is between the player and the town, so that a tutorial may begin.</summary>
    public virtual bool IsClearMainScreen() =>
        Object.ActiveInTree
        && _currentScreen == GameScreen.Type.MainScreen
        && WelcomeBack.Instance is { ShowingWelcomeBack: false }
        && !AreModalsQueued
        && _mainScreen.Exists()
        && _mainScreen._upgradeAnimations is not { CurrentlyAnimating: true }
        && _mainScreen.AnchorHandler is not { IsScrolling: true }
        && !IsTutorialPlaying;

    public bool IsCurrentGameScreenClear() =>
        !AreModalsQueued
        && GetActiveScreen is { } screen
        && !IsTutorialPlaying
        && screen is not MainScreen { _upgradeAnimations.CurrentlyAnimating: true };

    /// <summary>Tells the tutorials whether the town is in view.</summary>
    public void CheckForClearMainScreen() => _plotPointService?.plotPointController.ScreenStateChanged(IsClearMainScreen());

    /// <summary>Takes the game away and opens the battle that ends the stage.</summary>
    public void ShowBossBattle()
    {
        if (_battleScreenPrefab is null)
        {
            Debug.LogError("There is no battle to end the stage with");
            return;
        }
        Sounds.StopMusic();
        Debug.SetAttribute("CurrentScreen", "BossBattle");
        if (_spawnedBossBattleScreen.Exists())
        {
            Debug.LogException(new InvalidOperationException("Trying to double-initialized the boss battle"));
        }
        else
        {
            _spawnedBossBattleScreen = _battleScreenPrefab.Create<BossBattleController>();
            _spawnedBossBattleScreen.Node.SetAsLastSibling();
        }
        _spawnedBossBattleScreen.Initialize(_dependencyContainer!);
        HideGameContent();
        InBossBattle = true;
        Cleanup();
    }

    public void HideGameContent() => SetGameContentActive(false);

    public void ShowGameContent()
    {
        if (InBossBattle && !_spawnedBossBattleScreen.Exists()) ShowBossBattle();
        else SetGameContentActive(true);
    }

    /// <summary>Destroys screens, bars and dialogs. The next initialization makes them anew; the battle stays.</summary>
    public void Cleanup()
    {
        Initialized = false;
        UnbindFromActions();
        ForgetModals();
        if (this.Exists())
        {
            HeaderScreen?.Object.Destroy();
            FooterScreen?.Object.Destroy();
            DestroyModals();
            foreach (GameScreen screen in _spawnedScreens.Values) screen.Object.Destroy();
            foreach (SceneObject room in SceneObject.FindAllTagged("Room")) room.Destroy();
        }
        HeaderScreen = null;
        FooterScreen = null;
        _mainScreen = null;
        _spawnedScreens = [];
        GarbageCollector.Collect();
    }

    /// <summary>Resumes in the next frame.</summary>
    private static async Task NextFrame(CancellationToken cancellationToken)
    {
        await Task.Yield();
        cancellationToken.ThrowIfCancellationRequested();
    }

    private static void TellScreenView(Component shown)
    {
        string name = shown.GetType().Name;
        Debug.Log($"Showing {name}.");
        AnalyticsMediator.Report(platform => platform.OnScreenView(name, name));
    }

    private T? Spawn<T>(Template? template) where T : GameScreen
    {
        T? screen = template?.Create<T>();
        screen?.Initialize(_dependencyContainer!);
        return screen;
    }

    private void ChangeScreen(GameScreen.Type screen, GameScreen.Type prevScreen)
    {
        if (!_spawnedScreens.ContainsKey(screen)) SpawnScreen(screen);
        Debug.SetAttribute("CurrentScreen", screen.ToString());
        // The season pass hides the bars whenever it is shown.
        if (prevScreen == GameScreen.Type.GamePassScreen) SetBarsVisible(true);
        foreach ((GameScreen.Type type, GameScreen live) in _spawnedScreens)
        {
            if (type != screen)
            {
                live.Object.SetActive(false);
                continue;
            }
            live.Show();
            TellScreenView(live);
        }
        if (screen != prevScreen) Sounds.PlaySound(screen == GameScreen.Type.MainScreen ? soundCloseScreen : soundOpenScreen);
        _dependencyContainer?.TryResolveNullable<ActionLayer>()?.OnScreenChanged?.Invoke(new ScreenChangedEvent(screen, prevScreen, GetActiveScreen));
        OnScreenChange?.Invoke(screen);
        CheckForClearMainScreen();
    }

    private void SpawnScreen(GameScreen.Type screenType)
    {
        if (!_spawnableScreenDictionary.TryGetValue(screenType, out Template? template)) return;
        GameScreen? screen = null;
        try
        {
            screen = template.Create<GameScreen>();
            screen.Initialize(_dependencyContainer!);
            _spawnedScreens.Add(screenType, screen);
            if (screenType == GameScreen.Type.MainScreen) _mainScreen = (MainScreen)screen;
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            // Unknown to anybody, it would cover all others for good.
            screen?.Object.Destroy();
        }
    }

    private void JumpToScreenAnchor<T>(GameScreen.Type screen, Action<T> onOpened) where T : GameScreen
    {
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            CurrentScreen = screen;
            yield return null;
            if (TryGetScreen(screen, out GameScreen? live)) onOpened((T)live!);
        }
    }

    private void SetGameContentActive(bool active)
    {
        if (InBossBattle)
        {
            if (_spawnedBossBattleScreen.Exists()) _spawnedBossBattleScreen.Object.SetActive(active);
            return;
        }
        GetActiveScreen?.Object.SetActive(active);
        FooterScreen?.Object.SetActive(active);
        HeaderScreen?.Object.SetActive(active);
    }
}
