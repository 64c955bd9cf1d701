/*
 * Checks how the container makes, keeps and refuses objects, and in which order an action bus
 * resolved from it calls its listeners. Each test concludes its bindings on a fresh container and
 * then resolves them. An error that a call will log has to be announced to the host before that
 * call.
 */
using Quarn.Framework;
using Quarn.Implementation;
using Quarn.IoC;

namespace Tests.Tutorials;

public sealed class TutorialContainerTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly Container _container = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Without AsCached each Resolve makes a new Lamp; with it, one is kept and injected once
    /// however often it is asked for. The ids 7 and "7" lead to the same binding, and a Lamp bound
    /// under an id is not found without one.
    /// </summary>
    [Fact]
    public void What_is_cached_is_made_and_injected_once()
    {
        _container.Bind<Lamp>().ToId("each").Conclude();
        _container.Bind<Lamp>().ToId(7).AsCached().Conclude();
        Assert.NotSame(_container.Resolve<Lamp>("each"), _container.Resolve<Lamp>("each"));
        Assert.Same(_container.Resolve<Lamp>(7), _container.Resolve<Lamp>("7"));
        Assert.Equal(1, _container.Resolve<Lamp>(7).Injections);
        Assert.False(_container.CanResolve<Lamp>());

        _container.Bind<Lamp>().AsSingleton().Conclude();
        Assert.Single(_container.ResolveAll<Lamp>());
    }

    /// <summary>
    /// Most mistakes are logged and give null or leave the older binding in place, but AsCached on
    /// a binding without a target throws at once.
    /// </summary>
    [Fact]
    public void Mistakes_are_reported_and_the_first_binding_stays()
    {
        _host.Expect("does not exist in the Container");
        Assert.Null(_container.Resolve<Lamp>());

        var first = new Lamp();
        _container.Bind<Lamp>().ToInstance(first).Conclude();
        _host.Expect("Please call Unbind");
        _container.Bind<Lamp>().ToInstance(new Lamp()).Conclude();
        Assert.Same(first, _container.Resolve<Lamp>());

        _host.Expect("without a <b>IProvider</b>");
        _container.Bind<IEntity>().Conclude();
        Assert.Null(_container.Resolve<IEntity>());
        Assert.Throws<BindingException>(() => _container.Bind<IStaticData>().AsCached());
    }

    /// <summary>
    /// S comes first despite LOWEST, as listeners of the related Stopped action go before priority
    /// counts. Then follow x at HIGH, a and b at MEDIUM by age, and x at LOW. T is last despite
    /// HIGHEST, because it listens to a target.
    /// </summary>
    [Fact]
    public void The_bus_delivers_globally_first_then_by_family_priority_and_age()
    {
        _container.Bind<IActionResolver>().To<ActionResolver>().AsSingleton().Conclude();
        _container.Bind<ActionService>().AsSingleton().Conclude();
        _container.Bind<PlotPointSequenceEndedAction>().AsSingleton().Conclude();
        var bus = _container.Resolve<ActionService>();
        string heard = "";
        object target = new();
        void Twice(PlotPointSequenceEndedAction ended) => heard += "x";
        bus.Subscribe<PlotPointSequenceEndedAction>(_ => heard += "T", target, ListenerPriority.HIGHEST);
        bus.Subscribe<PlotPointSequenceEndedAction>(Twice, ListenerPriority.LOW);
        bus.Subscribe<PlotPointSequenceEndedAction>(_ => heard += "a", ListenerPriority.MEDIUM);
        bus.Subscribe<PlotPointSequenceEndedAction>(_ => heard += "b", ListenerPriority.MEDIUM);
        bus.Subscribe<PlotPointSequenceEndedAction>(Twice, ListenerPriority.HIGH);
        bus.Subscribe<PlotPointSequenceStoppedAction>(_ => heard += "S", ListenerPriority.LOWEST);

        bus.Dispatch<PlotPointSequenceEndedAction>(target);
        // One call removes both subscriptions of Twice. The next dispatch names no target, so T is
        // silent too and "Sab" remains.
        bus.Unsubscribe<PlotPointSequenceEndedAction>(Twice);
        bus.Dispatch<PlotPointSequenceEndedAction>();
        Assert.Equal("SxabxT" + "Sab", heard);
    }

    private sealed class Lamp : IInjectable
    {
        public int Injections { get; private set; }

        public void Inject(IResolver resolver) => Injections++;
    }
}
