using Core.Analytics;
using Core.Loading;
using Core.Loading.ContentLoading;
using Core.Loading.ContentLoading.LoadingStages;
using Server;
using Services.AssetBundles;
using UI.Modals.EventModals;
using UI.NativeDialogs;
using UI.Screens;
using Veltrane;

namespace Core;

/// <summary>
/// Takes the player into an event or the collections, and home again. Each switch covers the game, saves it and runs a list of
/// stages; one that fails is told in a dialog, and closing that leads back to the main game.
/// </summary>
public class ContentLoader : Component, IService
{
    [Authored]
    private Template _eventLoadingScreenTemplate = null!;

    [Authored]
    private Template _collectionsLoadingScreenTemplate = null!;

    private EventLoadingScreen? _eventLoadingScreen;
    private CollectionsLoadingScreen? _collectionsLoadingScreen;
    private Scene? _loadingScene;
    private EventContentLoader? _eventContentLoader;
    private CollectionsContentLoader? _collectionsContentLoader;
    private IEventManager _eventManager = null!;
    private ScreenManager _screenManager = null!;
    private IAssetManager _assetManager = null!;
    private IEventCalendar _eventCalendar = null!;
    private EntityStats _entityStats = null!;
    private NativeDialog? _loadingErrorDialog;

    public void Initialize(
        IEventManager eventManager, ScreenManager screenManager, IAssetManager assetManager, IEventCalendar eventCalendar, EntityStats entityStats)
    {
        (_eventManager, _screenManager, _assetManager) = (eventManager, screenManager, assetManager);
        (_eventCalendar, _entityStats) = (eventCalendar, entityStats);
    }

    /// <summary>Never calls back.</summary>
    public void Load(Action<IService>? callback = null)
    {
        this.Listen<LoadStageCompleteEvent>(_eventManager, OnLoadStageComplete);
        this.Listen<EventCalendarItemEndedEvent>(_eventManager, OnEventEnded);
    }

    public void Cleanup() => UndoAll();

    /// <summary>Restarts the game with the event's content. Who comes too late is taken home again.</summary>
    public async Task LoadEvent(IEventCalendarItem? eventCalendarItem)
    {
        LoadingAnalytics.Instance.StartFirstStep("MainGameToEvent");
        EventContentLoader loader = _eventContentLoader = new EventContentLoader(_assetManager, _eventCalendar);
        loader.OnLoadingStageProgress += SetLoadingProgress;
        await Switch(
            cover: () => ShowEventLoadingScreen(eventCalendarItem, enteringEvent: true),
            load: async () =>
            {
                try
                {
                    await loader.LoadAsync();
                }
                catch (Exception failure) when (failure.GetBaseException() is NoRunningEventException)
                {
                    await LoadMainGameFromEvent(eventCalendarItem);
                }
            },
            recover: () => LoadMainGameFromEvent(eventCalendarItem).DoNotAwait());
    }

    /// <summary>Restarts the game with the main content. An entry that is still under way is given up.</summary>
    public async Task LoadMainGameFromEvent(IEventCalendarItem? eventCalendarItem)
    {
        LoadingAnalytics.Instance.StartFirstStep("EventToMainGame");
        var loader = new MainContentFromEventLoader(_assetManager, _eventCalendar);
        loader.OnLoadingStageProgress += SetLoadingProgress;
        await Switch(
            cover: () => ShowEventLoadingScreen(eventCalendarItem, enteringEvent: false),
            load: () => LoadInPlaceOf(_eventContentLoader, loader),
            recover: () => LoadMainGameFromEvent(eventCalendarItem).DoNotAwait());
    }

    /// <summary>Opens the collections over the main game, which goes on running.</summary>
    public async Task LoadCollections(IEventCalendarItem? eventCalendarItem)
    {
        LoadingAnalytics.Instance.StartFirstStep("MainGameToCollections");
        CollectionsContentLoader loader = _collectionsContentLoader = new CollectionsContentLoader();
        loader.OnLoadingStageProgress += SetCollectionsLoadingProgress;
        await Switch(cover: () => ShowCollectionsLoadingScreen(enteringCollections: true), load: loader.LoadAsync, recover: Reboot);

        // Nobody knows how much of the main game is switched off by now. The cover would outlast the scenes.
        void Reboot()
        {
            _collectionsLoadingScreen?.Object.Destroy();
            Scenes.Load(LoadingManager.SceneName);
        }
    }

    /// <summary>Leaves the collections by starting the application anew. Nobody goes this way: they have a shorter one of their own.</summary>
    public async Task LoadMainGameFromCollections()
    {
        LoadingAnalytics.Instance.StartFirstStep("CollectionsToMainGame");
        var loader = new MainContentFromCollectionsLoader();
        loader.OnLoadingStageProgress += SetCollectionsLoadingProgress;
        await Switch(
            cover: () => ShowCollectionsLoadingScreen(enteringCollections: false),
            load: async () =>
            {
                await LoadInPlaceOf(_collectionsContentLoader, loader);
                _collectionsLoadingScreen?.Object.SetActive(false);
            },
            recover: () => LoadMainGameFromCollections().DoNotAwait());
    }

    /// <summary>Covers the game until whoever finds the screen destroys it.</summary>
    public async Task ShowCollectionsLoadingScreen(bool enteringCollections)
    {
        await HideLoadingScreenAsync();
        if (!_collectionsLoadingScreen.Exists())
        {
            _collectionsLoadingScreen = _collectionsLoadingScreenTemplate.Create<CollectionsLoadingScreen>();
            _collectionsLoadingScreen.LoadingCancelled += OnLoadingCancelled;
        }
        _collectionsLoadingScreen.Object.SetActive(true);
        _collectionsLoadingScreen.IsEnteringCollections(enteringCollections);
    }

    private static async Task LoadInPlaceOf(LoadingStageRunner? earlier, LoadingStageRunner loader)
    {
        if (earlier is not null) await earlier.CancelAsync();
        await loader.LoadAsync();
    }

    private static void Report(Exception failure)
    {
        LoadingAnalytics.Instance.LogErrorEvent(failure);
        Debug.LogException(failure);
    }

    private async Task Switch(Func<Task> cover, Func<Task> load, Action recover)
    {
        try
        {
            await cover();
            await UserService.Instance.UserSaver.RequestSave(immediately: true, critical: false);
            if (Scenes.AreLeaving || !this.Exists())
            {
                // The server has answered that everything is to start anew. This cover alone would outlast the scenes.
                if (_collectionsLoadingScreen.Exists()) _collectionsLoadingScreen.Object.Destroy();
                return;
            }
            GarbageCollector.Collect();
            await load();
        }
        catch (Exception failure) when (failure is OperationCanceledException || failure.InnerException is OperationCanceledException)
        {
            // Whoever cancelled has taken over.
        }
        catch (Exception failure)
        {
            Report(failure);
            ShowLoadingErrorDialog(failure, recover);
        }
    }

    /// <summary>In a scene of its own, so that all of it goes at once.</summary>
    private async Task ShowEventLoadingScreen(IEventCalendarItem? eventCalendarItem, bool enteringEvent)
    {
        await HideLoadingScreenAsync();
        Scene game = Scenes.Active;
        Scenes.Active = _loadingScene = Scenes.CreateEmpty("EventLoadingScene");
        _eventLoadingScreen = _eventLoadingScreenTemplate.Create<EventLoadingScreen>();
        Scenes.Active = game;
        // The server may have withdrawn the event, and the way home must still be open.
        if (eventCalendarItem is not null) _eventLoadingScreen.SetEvent(eventCalendarItem);
        _eventLoadingScreen.IsEnteringEvent(enteringEvent);
        _eventLoadingScreen.LoadingCancelled += OnLoadingCancelled;
    }

    private async Task HideLoadingScreenAsync()
    {
        if (_loadingScene is not { } scene) return;
        (_loadingScene, _eventLoadingScreen) = (null, null);
        await Scenes.Unload(scene).Task;
    }

    private void SetLoadingProgress(float totalProgress, LoadingStage loadingStage)
    {
        if (_eventLoadingScreen.Exists()) _eventLoadingScreen.SetProgress(totalProgress, loadingStage);
    }

    private void SetCollectionsLoadingProgress(float totalProgress, LoadingStage loadingStage)
    {
        if (_collectionsLoadingScreen.Exists()) _collectionsLoadingScreen.SetProgress(totalProgress, loadingStage);
    }

    private void OnLoadStageComplete(LoadStageCompleteEvent complete)
    {
        if (_eventLoadingScreen is null) return;
        _eventLoadingScreen.HasArrived = true;
        Uncover().DoNotAwait();

        async Task Uncover()
        {
            await HideLoadingScreenAsync();
            GarbageCollector.Collect();
        }
    }

    private void OnEventEnded(EventCalendarItemEndedEvent ended)
    {
        if (!_entityStats.IsInEvent) return;
        _screenManager.ShowModal<EventCompleteModal>(forceToTopOfQueue: false);
        _screenManager.CloseWhatEndsWithEvent();
    }

    private void OnLoadingCancelled(IEventCalendarItem? eventCalendarItem)
    {
        GoHome().DoNotAwait();

        async Task GoHome()
        {
            try
            {
                await LoadMainGameFromEvent(eventCalendarItem);
            }
            catch (Exception failure)
            {
                Report(failure);
            }
        }
    }

    private void ShowLoadingErrorDialog(Exception exception, Action callback)
    {
        if (_loadingErrorDialog is not null) return;
        _loadingErrorDialog = LoadingErrorNativeDialog.Create("[event]:" + exception.Message);
        _loadingErrorDialog.Closed += () =>
        {
            _loadingErrorDialog = null;
            // The game loader tells of a failed restart too, and closing its dialog starts everything anew.
            if (this.Exists() && !Scenes.AreLeaving) callback();
        };
        _loadingErrorDialog.Show();
    }
}
