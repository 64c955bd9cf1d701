/*
 * Pins down the order and the lifetime rules of ActionManager, the bus that delivers pooled events
 * and actions. Most tests subscribe listeners that write to _heard, queue an event through Queue
 * or directly on the bus, and compare the list at once, since delivery is over when the outermost
 * queueing call returns. The small event classes at the end differ in what they are dispatched as
 * and in how they go back to their pool. Two further tests use a host for component lifetimes and
 * scan the game's code for components that subscribe by hand.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Tests.Engine;
using Veltrane;

namespace Tests.Core;

public partial class ActionManagerTests
{
    private readonly ActionManager _bus;
    private readonly List<string> _heard = [];

    public ActionManagerTests()
    {
        // OneWay and Unregistered get no pool here, and the tests of pooling and of failing
        // returns rely on that.
        var pools = new EventPools();
        pools.AddEventToPool(() => new Ping());
        pools.AddEventToPool(() => new LoudPing());
        pools.AddEventToPool(() => new Command());
        _bus = new ActionManager(pools);
    }

    [Fact]
    public void An_event_queued_by_a_listener_follows_the_one_being_delivered_before_the_first_call_returns()
    {
        _bus.SubscribeEventListener<Ping>(ping =>
        {
            // The nested call only lines the event up. Both listeners get "first" before either
            // gets "second", although "second" is queued before the first listener has written
            // anything.
            if (ping.Text == "first") Queue("second");
            _heard.Add("a " + ping.Text);
        });
        _bus.SubscribeEventListener<Ping>(ping => _heard.Add("b " + ping.Text));

        Queue("first");

        Assert.Equal(["a first", "b first", "a second", "b second"], _heard);
        Assert.True(_bus.isActionQueueEmpty);
    }

    [Fact]
    public void An_addressed_event_reaches_all_global_listeners_and_then_those_of_its_instance()
    {
        object bakery = new(), mill = new();
        _bus.SubscribeEventListener<LoudPing>(_ => _heard.Add("bakery"), bakery);
        _bus.SubscribeEventListener<LoudPing>(_ => _heard.Add("mill"), mill);
        _bus.SubscribeEventListener<Ping>(_ => _heard.Add("base"));
        _bus.SubscribeEventListener<LoudPing>(_ => _heard.Add("global"));

        // The order follows dispatchAs and not the order of subscribing: global listeners for
        // LoudPing, then those for Ping, then the bakery's own. The mill is another instance and
        // hears nothing.
        _bus.QueueEvent(_bus.GetEvent<LoudPing>(), bakery);
        Assert.Equal(["global", "base", "bakery"], _heard);

        _heard.Clear();
        _bus.DispatchEventImmediate(_bus.GetEvent<LoudPing>());
        Assert.Equal(["global", "base"], _heard);
    }

    [Fact]
    public void Subscriptions_count_one_by_one_and_changes_wait_for_the_next_event()
    {
        void Hear(Ping ping) => _heard.Add(ping.Text!);
        Action unsubscribe = _bus.SubscribeEventListener<Ping>(Hear);
        _bus.SubscribeEventListener<Ping>(Hear);
        unsubscribe();
        Queue("one left");
        Assert.Equal(["one left"], _heard);

        // The action returned by the first subscription is called three times in all and ends both
        // subscriptions, as they share one handler. The call that is left over does no harm.
        unsubscribe();
        unsubscribe();
        Queue("nobody");
        Assert.Single(_heard);

        // Traced: "again" is queued but waits, "once" is written, and Hear is subscribed. Hear
        // misses "once", which is still being delivered, and receives "again", while the one-time
        // listener is already gone.
        _bus.SubscribeOnce<Ping>(ping =>
        {
            Queue("again");
            Hear(ping);
            _bus.SubscribeEventListener<Ping>(Hear);
        });
        Queue("once");
        Assert.Equal(["one left", "once", "again"], _heard);
    }

    [Fact]
    public void A_failing_action_drops_what_waits_behind_it_and_becomes_an_exception_event()
    {
        ExceptionEvent? report = null;
        _bus.SubscribeEventListener<ErrorEvent>(error => report = (ExceptionEvent)error);
        _bus.SubscribeEventListener<Command>(_ => _heard.Add("command"));
        Command failing = _bus.GetAction<Command>(), behind = _bus.GetAction<Command>();
        failing.Effect = () =>
        {
            // Queued from inside the failing action, so it is certainly waiting when the exception
            // comes, and must then be dropped.
            _bus.QueueAction(behind);
            throw new DataException("flour is out");
        };
        behind.Effect = () => _heard.Add("behind");

        _bus.QueueAction(failing);

        Assert.Empty(_heard);
        Assert.True(_bus.isActionQueueEmpty);
        Assert.Equal("flour is out", report!.message);
        Assert.Same(failing, report.caller);

        // The failure must not block the bus. This action has no Effect, so Do does nothing and
        // just the listener is heard.
        _bus.QueueAction(_bus.GetAction<Command>());
        Assert.Equal(["command"], _heard);
    }

    [Fact]
    public void A_failing_listener_skips_only_the_rest_of_its_own_chain()
    {
        object mill = new();
        // The chain that breaks is the global one for LoudPing. The global chain for Ping and the
        // chain of the mill are separate and still run.
        _bus.SubscribeEventListener<LoudPing>(_ => throw new InvalidOperationException("broken"));
        _bus.SubscribeEventListener<LoudPing>(_ => _heard.Add("skipped"));
        _bus.SubscribeEventListener<Ping>(_ => _heard.Add("base"));
        _bus.SubscribeEventListener<LoudPing>(_ => _heard.Add("mill"), mill);

        _bus.QueueEvent(_bus.GetEvent<LoudPing>(), mill);

        Assert.Equal(["base", "mill"], _heard);
    }

    [Fact]
    public void Cleaning_up_in_the_middle_of_a_delivery_keeps_only_the_listeners_of_instances()
    {
        object mill = new();
        _bus.SubscribeEventListener<Ping>(_ => _heard.Add("mill"), mill);
        _bus.SubscribeEventListener<Ping>(_ =>
        {
            Queue("dropped");
            // Cleanup removes this very listener while it runs. The event for the mill is queued
            // afterwards and therefore still arrives.
            _bus.Cleanup();
            _bus.QueueEvent(_bus.GetEvent<Ping>(), mill);
        });

        Queue("restart");
        Assert.Equal(["mill"], _heard);

        // Were the global listener still subscribed, it would address the mill once more and the
        // list below would be longer.
        Queue("nobody");
        _bus.QueueEvent(_bus.GetEvent<Ping>(), mill);
        Assert.Equal(["mill", "mill"], _heard);
    }

    [Fact]
    public void Queued_events_come_back_from_their_pool_cleared_and_behind_the_spare_ones()
    {
        Ping first = _bus.GetEvent<Ping>();
        first.Text = "hello";
        _bus.QueueEvent(first);

        Assert.Null(first.Text);
        // The pool already held a spare, and the returned event went in behind it: the spare comes
        // out first, then the used one. With both taken, the next call still gets an event,
        // whereas a type without a pool gives null.
        Assert.NotSame(first, _bus.GetEvent<Ping>());
        Assert.Same(first, _bus.GetEvent<Ping>());
        Assert.NotNull(_bus.GetEvent<Ping>());
        Assert.Null(_bus.GetEvent<Unregistered>());
    }

    [Fact]
    public void An_event_that_cannot_be_used_again_holds_up_nobody()
    {
        // OneWay inherits dispatchAs from Ping, so this listener receives it. Its OnReturnToPool
        // throws after delivery, and the event queued meanwhile must still get through.
        _bus.SubscribeEventListener<Ping>(ping =>
        {
            if (ping is OneWay) Queue("after it");
            else _heard.Add(ping.Text!);
        });

        _bus.QueueEvent(new OneWay());
        Queue("later");

        Assert.Equal(["after it", "later"], _heard);
        Assert.True(_bus.isActionQueueEmpty);
    }

    [Fact]
    public void Listeners_of_an_instance_go_with_it()
    {
        WeakReference mill = ListenToAMill();
        GC.Collect();
        Assert.False(mill.IsAlive);
        // Keeps the bus alive past the collection. Otherwise the mill could vanish along with the
        // bus, and the test would prove nothing.
        GC.KeepAlive(_bus);
    }

    [Fact]
    public void What_a_component_listens_to_ends_with_it()
    {
        using var host = new GameHost();
        var probe = new SceneObject("").Add<Probe>();
        probe.Do["enabled"] = () => probe.ListenWhileEnabled<Ping>(_bus, ping => _heard.Add("sees " + ping.Text));
        probe.Listen<Ping>(_bus, ping => _heard.Add("hears " + ping.Text));
        // The hook is set after the component was added, so it takes switching off and on to run
        // it. That is also why "hears" comes before "sees".
        Switch(on: false);
        Switch(on: true);
        Queue("morning");
        Switch(on: false);
        Queue("night");
        Assert.Equal(["hears morning", "sees morning", "hears night"], _heard);

        // A child of the inactive probe never becomes active itself, yet its subscription has to
        // end when the parent is destroyed.
        var neverActive = new SceneObject("", probe.Node).Add<Probe>();
        neverActive.Listen<Ping>(_bus, _ => _heard.Add("never active"));
        probe.Object.Destroy();
        host.Step();
        probe.Listen<Ping>(_bus, _ => _heard.Add("too late"));
        _heard.Clear();
        Queue("gone");
        Assert.Empty(_heard);

        void Switch(bool on) => probe.Object.SetActive(on);
    }

    /// <summary>One that had to clear its subscriptions would forget it one day. Who keeps what subscribing returns may have a reason.</summary>
    [Fact]
    public void No_component_has_to_leave_the_bus_by_itself()
    {
        // DeclaredOnly reports a field at the type that declares it and not again at each
        // subclass.
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        Type[] components = [.. typeof(Subscriptions).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Component)))];
        Assert.Empty(from type in components
                     from field in type.GetFields(Own)
                     where field.FieldType == typeof(Subscriptions)
                     select $"{type.Name}.{field.Name}: use this.Listen");
        // The file name is cut at its first dot, so that Oven.Heat.cs is counted as part of the
        // component Oven.
        Assert.Empty(from file in Sources.OfGame
                     where components.Any(type => type.Name == Path.GetFileName(file).Split('.')[0]) && Subscribing().IsMatch(File.ReadAllText(file))
                     select $"{Path.GetFileName(file)}: use this.Listen, not SubscribeEventListener");
    }

    /// <summary>
    /// Works line by line. A bare bus.SubscribeEventListener call matches, but one whose result is
    /// assigned, as in off = bus.SubscribeEventListener, does not.
    /// </summary>
    [GeneratedRegex(@"^(?!.* = .*\.SubscribeEventListener).*\.SubscribeEventListener", RegexOptions.Multiline)]
    private static partial Regex Subscribing();

    /// <summary>
    /// Must not be inlined, or the local could live on in the caller's frame and keep the mill from
    /// being collected. The listener captures the mill as well, so a bus that held the listener
    /// firmly would also keep it alive.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference ListenToAMill()
    {
        object mill = new();
        _bus.SubscribeEventListener<Ping>(_ => _heard.Add(mill.ToString()!), mill);
        return new WeakReference(mill);
    }

    private void Queue(string text)
    {
        Ping ping = _bus.GetEvent<Ping>();
        ping.Text = text;
        _bus.QueueEvent(ping);
    }

    private class Ping : IPooledEvent
    {
        public string? Text;

        /// <summary>
        /// The order of the types is the order in which their global listeners are called.
        /// </summary>
        public virtual Type[] dispatchAs { get; } = [typeof(Ping)];

        public virtual void OnReturnToPool() => Text = null;
    }

    private sealed class LoudPing : Ping
    {
        public override Type[] dispatchAs { get; } = [typeof(LoudPing), typeof(Ping)];
    }

    private sealed class OneWay : Ping
    {
        public override void OnReturnToPool() => throw new NotImplementedException();
    }

    private sealed class Unregistered : Ping;

    private sealed class Command : IAction
    {
        public Action? Effect;

        public Type[] dispatchAs { get; } = [typeof(Command)];

        public void Do() => Effect?.Invoke();

        public void OnReturnToPool() => Effect = null;
    }
}
