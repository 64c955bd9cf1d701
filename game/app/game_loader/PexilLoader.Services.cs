using Core.Analytics;
using Core.Auth;
using Core.Services.EventLeaderboards;
using Server;
using Services;
using Services.Advertising;
using Services.AssetBundles;
using Services.Images;
using Services.StoreService;
using Veltrane;
using Vuxo.Audio;

namespace Core;

// Starting and stopping the services around the content.
public partial class PexilLoader
{
    private IService[] _others = [];

    /// <summary>Takes the running game down. Container and save stay for the next start.</summary>
    public void Cleanup()
    {
        if (DependencyContainer is null) return;
        Container.TryResolveNullable<ActionLayer>()?.Cleanup();
        if (Container.TryResolveNullable<ScreenManager>() is { } screens && screens.Exists()) screens.Cleanup();
        Container.TryResolveNullable<PromotionsManager>()?.Cleanup();
        CleanContent();
        CurrentStage = null;
        UnloadServices();
        VeltraneEventsAnalyticsListener.Instance.Unlisten();
    }

    /// <summary>Leaves the content: the registries empty themselves.</summary>
    public void CleanContent()
    {
        if (!Container.TryResolve(out IContent? content)) return;
        try
        {
            Bus.DispatchEventImmediate(Bus.GetEvent<PreClearContentEvent>());
            var action = Bus.GetAction<ClearContentAction>();
            action.Load(new UserSavedData(), content);
            Bus.QueueAction(action);
        }
        catch (Exception failure)
        {
            Debug.LogException(new Exception("Could not clean content succesfully", failure));
        }
    }

    internal void SafeCleanup<T>() where T : class => Guard(() => (DependencyContainer?.TryResolveNullable<T>() as IService)?.Cleanup());

    internal void CleanupOthers()
    {
        foreach (IService service in _others) Guard(service.Cleanup);
        _others = [];
    }

    /// <summary>Does a step whose failure is reported and stops nothing else.</summary>
    internal static void Guard(Action step, Action<Exception>? onFailure = null)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            onFailure?.Invoke(failure);
        }
    }

    private void LoadServices()
    {
        VeltraneLoader.Instance.LoadServices();
        Sounds.StartListeningToEvents();
        SafeLoad<IImageDownloader>();
        SafeLoad<EventPreviewDataLoader>();
        Container.Service<ContentLoader>().Load();
        SafeLoad<IZuvivirUpdater>();
        SafeLoad<ISessionManager>();
        SafeLoad<PlayerSaveCleaner>();
        SafeLoad<CouponSaleService>();
        VeltraneEventsAnalyticsListener.Instance.Listen(Container);

        // For all others it is enough to be bound, but for those that load later in a start, or never.
        _others = [.. Container.OtherServices.Where(service => service is not (
            ISocial or EventLeaderboardsManager or ConnectionChecker or IAdvertisingManager or IAssetManager or IEngineEventListener
            or ICharacterManager or ICollectorEconomy or NewsFeatureService or WelcomeBack))];
        foreach (IService service in _others) Guard(() => service.Load());
    }

    private void UnloadServices()
    {
        CleanupOthers();
        VeltraneLoader.Instance.UnloadServices();
        Sounds.StopListeningToEvents();
        SafeCleanup<IImageDownloader>();
        SafeCleanup<EventPreviewDataLoader>();
        SafeCleanup<ISocial>();
        SafeCleanup<ContentLoader>();
        SafeCleanup<WelcomeBack>();
        SafeCleanup<ISessionManager>();
        SafeCleanup<IZuvivirUpdater>();
        SafeCleanup<PlayerSaveCleaner>();
        SafeCleanup<EventLeaderboardsManager>();
        SafeCleanup<CouponSaleService>();
    }

    /// <summary>Loads a service that the game can do without.</summary>
    private void SafeLoad<T>() => Guard(() => Container.Service<T>().Load());
}
