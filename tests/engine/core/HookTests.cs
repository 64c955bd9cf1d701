namespace Tests.Engine.Core;

public sealed class HookTests : IDisposable
{
    private readonly GameHost _host = new();

    public HookTests() => Probe.Calls.Clear();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_component_lives_through_its_hooks_in_order()
    {
        var thing = new SceneObject("");
        thing.Add<Probe>();
        Assert.Equal("created enabled", Probe.Take());
        _host.Step();
        Assert.Equal("started frame late end", Probe.Take());
        thing.Destroy();
        Assert.Equal("", Probe.Take());
        _host.Step();
        Assert.Equal("frame late end disabled destroyed", Probe.Take());
        _host.Step();
        Assert.Equal("", Probe.Take());
    }

    [Fact]
    public void What_is_made_in_a_frame_hook_starts_in_the_same_frame_and_has_its_first_frame_in_the_next()
    {
        var maker = new SceneObject("maker").Add<Probe>();
        _host.Step();
        Probe.Take();
        maker.Do["frame"] = () =>
        {
            maker.Do.Clear();
            new SceneObject("made").Add<Probe>();
            Probe.Calls.Add("returned");
        };
        _host.Step();
        Assert.Equal("maker.frame made.created made.enabled returned made.started maker.late made.late maker.end made.end", Probe.Take());
        _host.Step();
        Assert.StartsWith("maker.frame made.frame", Probe.Take());
    }

    [Fact]
    public void An_inactive_instance_runs_no_hook_but_can_be_set_up()
    {
        var thing = new SceneObject("");
        thing.SetActive(false);
        var probe = thing.Add<Probe>();
        probe.Enabled = false;
        probe.Enabled = true;
        _host.Step();
        Assert.Equal("", Probe.Take());
        Assert.False(probe.ActiveAndEnabled);

        thing.SetActive(true);
        thing.SetActive(true);
        Assert.Equal("created enabled", Probe.Take());

        var neverActive = new SceneObject("never");
        neverActive.SetActive(false);
        neverActive.Add<Probe>();
        neverActive.Destroy();
        _host.Step();
        Assert.DoesNotContain("never", Probe.Take());
    }

    [Fact]
    public void Each_switch_runs_only_the_hooks_of_what_changed()
    {
        var parent = new SceneObject("p");
        parent.Add<Probe>();
        var child = new SceneObject("c", parent.Node);
        var probe = child.Add<Probe>();
        _host.Step();
        Probe.Take();

        probe.Enabled = true;
        Assert.Equal("", Probe.Take());
        probe.Enabled = false;
        Assert.Equal("c.disabled", Probe.Take());
        parent.SetActive(false);
        Assert.Equal("p.disabled", Probe.Take());
        probe.Enabled = true;
        child.SetActive(false);
        parent.SetActive(true);
        Assert.Equal("p.enabled", Probe.Take());
        child.SetActive(true);
        Assert.Equal("c.enabled", Probe.Take());
        _host.Step();
        Assert.Equal("p.frame c.frame p.late c.late p.end c.end", Probe.Take());
    }

    [Fact]
    public void A_disabled_component_is_created_but_starts_only_when_it_is_enabled()
    {
        var probe = new SceneObject("").Add<Probe>();
        probe.Enabled = false;
        Assert.Equal("created enabled disabled", Probe.Take());
        _host.Step();
        Assert.Equal("", Probe.Take());
        probe.Enabled = true;
        _host.Step();
        Assert.Equal("enabled started frame late end", Probe.Take());
    }

    [Fact]
    public void All_of_a_tree_are_created_before_the_first_is_enabled()
    {
        SceneObject parent = Tree(out Probe first, out Probe second);
        parent.SetActive(true);
        Assert.Equal("a.created b.created a.enabled b.enabled", Probe.Take());

        // A hook may switch off what hasn't had its turn yet.
        parent = Tree(out first, out second);
        first.Do["created"] = () => second.Object.SetActive(false);
        parent.SetActive(true);
        Assert.Equal("a.created a.enabled", Probe.Take());
        Assert.False(second.Object.ActiveInTree);

        static SceneObject Tree(out Probe first, out Probe second)
        {
            var root = new SceneObject("root");
            root.SetActive(false);
            first = new SceneObject("a", root.Node).Add<Probe>();
            second = new SceneObject("b", root.Node).Add<Probe>();
            return root;
        }
    }

    [Fact]
    public void A_second_one_of_its_kind_that_destroys_itself_when_created_does_nothing_more()
    {
        var thing = new SceneObject("twin");
        thing.SetActive(false);
        thing.Add<Probe>().Do["created"] = () => thing.Destroy();
        thing.SetActive(true);
        Assert.True(thing.Exists());
        _host.Step();
        Assert.Equal("twin.created twin.enabled twin.disabled twin.destroyed", Probe.Take());
        Assert.False(thing.Exists());
    }

    [Fact]
    public void Destruction_waits_for_the_end_of_the_frame_and_leaves_plain_calls_working()
    {
        var parent = new SceneObject("p");
        var child = new SceneObject("c", parent.Node);
        var probe = child.Add<Probe>();
        var other = child.Add<Probe>();
        _host.Step();
        Probe.Take();

        other.Destroy();
        _host.Step();
        Assert.False(other.Exists());
        Assert.True(probe.Exists());
        Assert.Equal(probe, Assert.Single(child.Components));

        probe.Do["frame"] = () =>
        {
            parent.Destroy();
            Assert.True(parent.Exists() && probe.Exists());
        };
        probe.Do["destroyed"] = () => Assert.True(probe.Exists());
        _host.Step();
        Assert.False(parent.Exists() || child.Exists() || probe.Exists() || child.Node.Exists());
        Assert.Null(SceneObject.Find("c"));
        Assert.Null(SceneObject.FindAny<Probe>(inactive: true));
        Assert.False(((SceneObject?)null).Exists());

        child.SetActive(false);
        child.SetActive(true);
        probe.Enabled = false;
        probe.Destroy();
        parent.Node.SetParent(new SceneObject("new").Node);
        parent.Node.SetAsLastSibling();
        Assert.Equal("c", probe.Object.Name);
        Assert.Equal(child, parent.Node.GetChild(0).Object);
        Probe.Take();
        _host.Step();
        Assert.Equal("", Probe.Take());
    }

    [Theory]
    [InlineData("disabled")]
    [InlineData("destroyed")]
    public void What_a_last_hook_moves_to_safety_lives_on(string hook)
    {
        var parent = new SceneObject("p").Add<Probe>();
        var child = new SceneObject("c", parent.Node).Add<Probe>();
        SceneObject? late = null;
        parent.Do[hook] = () =>
        {
            child.Node.SetParent(null);
            late = new SceneObject("late", parent.Node);
            late.Add<Probe>();
        };
        parent.Object.Destroy();
        _host.Step();
        Assert.False(late.Exists() || late!.Get<Probe>().Exists());
        Probe.Take();
        _host.Step();
        Assert.Equal("c.started c.frame c.late c.end", Probe.Take());
    }

    [Fact]
    public void Destruction_can_be_put_off_by_game_time()
    {
        var thing = new SceneObject("late");
        thing.Destroy(1);
        _host.Run(0.5);
        GameTime.Scale = 0;
        _host.Run(2);
        Assert.True(thing.Exists());
        GameTime.Scale = 1;
        _host.Run(0.6);
        Assert.False(thing.Exists());
    }

    [Fact]
    public void What_leaves_or_comes_during_a_round_neither_breaks_nor_repeats_it()
    {
        var a = new SceneObject("a").Add<Probe>();
        var b = new SceneObject("b").Add<Probe>();
        new SceneObject("c").Add<Probe>();
        _host.Step();
        Probe.Take();
        a.Do["frame"] = () =>
        {
            a.Enabled = false;
            a.Enabled = true;
            b.Object.SetActive(false);
        };
        _host.Step();
        Assert.StartsWith("a.frame a.disabled a.enabled b.disabled c.frame c.late a.late", Probe.Take());
    }

    [Theory]
    [InlineData("created")]
    [InlineData("enabled")]
    [InlineData("started")]
    [InlineData("fixed")]
    [InlineData("frame")]
    [InlineData("late")]
    [InlineData("end")]
    [InlineData("disabled")]
    [InlineData("destroyed")]
    [InlineData("paused")]
    [InlineData("quit")]
    public void A_hook_that_fails_is_logged_and_stops_nothing_else(string hook)
    {
        _host.Expect("the roof leaks");
        var thing = new SceneObject("bad");
        thing.SetActive(false);
        bool hasFailed = false;
        thing.Add<Probe>().Do[hook] = () =>
        {
            if (!hasFailed)
            {
                hasFailed = true;
                throw new InvalidOperationException("the roof leaks");
            }
        };
        var good = new SceneObject("good", thing.Node).Add<Probe>();
        thing.SetActive(true);
        _host.Step(2);
        _host.Pause();
        _host.Resume();
        if (hook != "quit")
            thing.Destroy();
        _host.Quit();
        Assert.False(good.Exists());
        Assert.Equal(
            Probe.Calls.Where(call => call.StartsWith("bad")).Select(call => call[4..]),
            Probe.Calls.Where(call => call.StartsWith("good")).Select(call => call[5..]));
    }

    [Fact]
    public void Fixed_steps_follow_game_time()
    {
        new SceneObject("").Add<Probe>();
        _host.Run(1);
        Assert.InRange(Probe.Calls.Count(call => call == "fixed"), 49, 50);
        Probe.Calls.Clear();
        GameTime.Scale = 0;
        _host.Run(1);
        Assert.DoesNotContain("fixed", Probe.Calls);
    }
}
