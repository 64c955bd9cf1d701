using Quarn.Framework;
using Quarn.Implementation;
using Quarn.IoC;

namespace Veltrane;

/// <summary>Composes the tutorials in a container of their own, and shares what the rest of the game asks for.</summary>
public class PlotPointContext : Component
{
    private static readonly Type[] Payloads =
    [
        typeof(PlotPointsLoadedAction), typeof(PlotPointsClearedAction), typeof(PlotPointSequenceQueuedAction), typeof(PlotPointSequenceLoadedAction),
        typeof(PlotPointSequenceStartedAction), typeof(PlotPointSequenceCompletedAction), typeof(PlotPointSequenceEndedAction),
        typeof(PlotPointFramePlayedAction), typeof(SetPlotPointPlaybackAvailabilityAction), typeof(EngineUpdatedAction),
        typeof(EngineFixedUpdatedAction), typeof(EngineLateUpdatedAction), typeof(EnginePausedAction), typeof(EngineTerminatedAction),
    ];

    private readonly Container _container = new();

    [Authored]
    public PlotPointController plotPointController { get; set; } = null!;

    /// <summary>Called once, when the model's services are bound.</summary>
    public void Bind(DependencyContainer legacyContainer)
    {
        _container.Bind<DependencyContainer>().ToInstance(legacyContainer).AsSingleton().Conclude();
        _container.Bind<IActionManager>().ToInstance(legacyContainer.Resolve<IActionManager>()).AsSingleton().Conclude();
        BindServices();
        BindComponents();
        foreach (Type payload in Payloads) _container.Bind(payload).AsSingleton().Conclude();

        legacyContainer.Bind(_container.Resolve<IPlotPointDataResolver>());
        legacyContainer.Bind(_container.Resolve<IPlotPointService>());
        legacyContainer.Bind(_container.Resolve<IActionService>());
    }

    private void BindServices()
    {
        Single<IActionResolver, ActionResolver>();
        Single<IEntityResolver, EntityResolver>();
        Single<IDataResolver, DataResolver>();
        Single<IPlotPointDataProvider, PlotPointDataProvider>();
        Single<IActionService, ActionService>();
        Single<IPlotPointDataResolver, PlotPointDataResolver>();
        // The game and the framework know the one service by contracts of their own.
        IProvider? service = Single<PlotPointService, PlotPointService>().provider;
        _container.Bind<IPlotPointService>().FromProvider(service).Conclude();
        _container.Bind<Quarn.Framework.IPlotPointService>().FromProvider(service).Conclude();
    }

    private void BindComponents()
    {
        _container.Bind<IPlotPointController>().ToInstance(plotPointController).AsSingleton().Conclude();
        _container.Bind<Quarn.Framework.IEngineEventListener>().ToInstance(Object.Add<Quarn.Implementation.EngineEventListener>()).AsSingleton().Conclude();
    }

    private IBinding Single<TContract, TClass>() => _container.Bind<TContract>().To<TClass>().AsSingleton().Conclude();
}
