/*
 * Checks how the services are put together: what loading and unloading do when one of them fails
 * or is missing, whether engine signals reach the bus, and which actions are pooled. Each test
 * builds a town on a host and swaps or removes bindings in its container before calling the loader
 * again. The nested Service counts its calls to show how far the loader got, and Calendar fails on
 * purpose.
 */
using Core.Auth;
using Tests.Model.Economy;
using Veltrane;

namespace Tests.Model.Composition;

public class CompositionTests
{
    [Fact]
    public void Without_a_first_service_nothing_loads_and_without_a_later_one_the_rest_does()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        var last = new Service();
        town.Container.Bind<IPlotPointService>(last);
        town.Container.Bind<IEventCalendar>(new Calendar());
        // The calendar's exception is logged and not passed on, so the plot point service still
        // gets its one load.
        host.Expect("The calendar is torn");
        VeltraneLoader.Instance.LoadServices();
        Assert.Equal(1, last.Loads);

        town.Container.UnBind<IStaticDataManager>();
        host.Expect("cannot find entry of type (IStaticDataManager)");
        // A missing static data manager does stop the loading: the exception comes out and the
        // count stays at 1.
        Assert.Throws<KeyNotFoundException>(VeltraneLoader.Instance.LoadServices);
        Assert.Equal(1, last.Loads);
    }

    [Fact]
    public void A_missing_service_does_not_keep_the_others_from_cleaning_up()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        var last = new Service();
        town.Container.Bind<IPlotPointService>(last);
        town.Container.UnBind<ConnectionChecker>();
        host.Expect("cannot find entry of type (ConnectionChecker)");
        host.Expect("KeyNotFoundException");
        VeltraneLoader.Instance.UnloadServices();
        // Cleaning up goes on past the missing checker, which is only logged, and reaches the
        // service bound above.
        Assert.Equal(1, last.Cleanups);
    }

    [Fact]
    public void The_model_hears_of_focus_and_pause()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        List<bool> focus = [], pause = [];
        town.Bus.SubscribeEventListener<GameFocusChangedEvent>(changed => focus.Add(changed.focused));
        town.Bus.SubscribeEventListener<GamePausedEvent>(changed => pause.Add(changed.isPaused));
        host.Focus(false);
        host.Focus(true);
        host.Pause();
        host.Resume();
        // Gives events that wait in the bus a frame to go out before the lists are compared.
        host.Step();
        Assert.Equal([false, true], focus);
        Assert.Equal([true, false], pause);
    }

    [Fact]
    public void Actions_are_used_again_but_for_the_purchase_of_a_business()
    {
        using var host = new GameHost();
        var pools = host.NewTown().Container.Resolve<IEventPools>();
        var action = pools.GetEventFromPool<CreateGoalAction>()!;
        // While the first action is out, the pool must hand over another; only after its return
        // does the same object come back.
        Assert.NotSame(action, pools.GetEventFromPool<CreateGoalAction>());
        pools.ReturnEventToPool(action);
        Assert.Same(action, pools.GetEventFromPool<CreateGoalAction>());

        var purchase = pools.GetEventFromPool<BuyGeneratorAction>()!;
        Assert.IsType<AutoUnlockBuyGeneratorAction>(purchase);
        // The pool answers a request for the purchase with a derived type and refuses to take it
        // back, so each purchase is an object of its own.
        Assert.False(pools.ReturnEventToPool(purchase));
    }

    /// <summary>
    /// Naming IService again directs calls through that interface to the counters here instead of
    /// to the base class. The callback is not called.
    /// </summary>
    private sealed class Service : PlotPointService, IService
    {
        public int Loads { get; private set; }

        public int Cleanups { get; private set; }

        void IService.Load(Action<IService>? callback) => Loads++;

        void IService.Cleanup() => Cleanups++;
    }

    private sealed class Calendar() : EventCalendar(null!, null!, null!, null!), IService
    {
        void IService.Load(Action<IService>? callback) => throw new InvalidOperationException("The calendar is torn");
    }
}
