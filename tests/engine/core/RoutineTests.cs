using System.Collections;

namespace Tests.Engine.Core;

public sealed class RoutineTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly Probe _owner = new SceneObject("owner").Add<Probe>();
    private readonly List<string> _log = [];

    public RoutineTests() => Probe.Calls.Clear();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_first_step_runs_at_once_and_the_next_one_in_the_next_frame()
    {
        _owner.Do["frame"] = () =>
        {
            _owner.Do.Clear();
            _owner.StartRoutine(Steps());
            _log.Add("returned");
        };
        _host.Step();
        Assert.Equal(["first", "returned"], _log);
        _host.Step();
        Assert.Equal(["first", "returned", "second"], _log);

        IEnumerator Steps()
        {
            _log.Add("first");
            yield return null;
            _log.Add("second");
        }
    }

    [Fact]
    public void It_waits_for_each_thing_that_can_be_waited_for()
    {
        bool isOpen = false;
        var work = new TaskCompletionSource();
        Routine other = _owner.StartRoutine(Wait(new WaitSeconds(1)));
        GameTime.Scale = 0.5f;
        AssertTakes(2, new WaitSeconds(1));
        AssertTakes(1, new WaitRealSeconds(1));
        AssertTakes(0, other);
        _host.Clock.CreateTimer(_ => isOpen = true, null, TimeSpan.FromSeconds(1), Timeout.InfiniteTimeSpan);
        AssertTakes(1, new WaitUntil(() => isOpen));
        AssertTakes(2, Wait(new WaitSeconds(1)));
        AssertTakes(4, _owner.StartRoutine(Wait(Wait(new WaitSeconds(2)))));
        AssertTakes(1.5, Clock.Delay(1500));
        Assert.Empty(_owner.Object.GetAllInChildren<Component>().Except([_owner]));

        void AssertTakes(double seconds, object wait)
        {
            DateTime start = Clock.UtcNow;
            Routine routine = _owner.StartRoutine(Wait(wait));
            Assert.True(_host.RunUntil(() => routine.IsDone));
            Assert.InRange((Clock.UtcNow - start).TotalSeconds, seconds, seconds + 0.04);
        }

        static IEnumerator Wait(object wait)
        {
            yield return wait;
        }
    }

    [Fact]
    public void The_end_of_the_frame_comes_after_drawing()
    {
        _host.Step();
        Probe.Take();
        _owner.Do["frame"] = () =>
        {
            _owner.Do.Clear();
            _owner.StartRoutine(Steps());
        };
        _host.Step(2);
        Assert.Equal("owner.frame owner.late owner.end one owner.frame owner.late owner.end two", Probe.Take());

        static IEnumerator Steps()
        {
            yield return WaitForFrameEnd.Instance;
            Probe.Calls.Add("one");
            yield return WaitForFrameEnd.Instance;
            Probe.Calls.Add("two");
        }
    }

    [Fact]
    public void Steps_within_steps_lose_no_frame()
    {
        _owner.StartRoutine(Outer());
        Assert.Equal(["inner 1"], _log);
        _host.Step();
        Assert.Equal(["inner 1", "inner 2", "outer"], _log);

        IEnumerator Outer()
        {
            yield return Inner();
            _log.Add("outer");
            yield return null;
        }

        IEnumerator Inner()
        {
            _log.Add("inner 1");
            yield return null;
            _log.Add("inner 2");
        }
    }

    [Theory]
    [InlineData("stop", true)]
    [InlineData("stop all", true)]
    [InlineData("deactivate", true)]
    [InlineData("deactivate parent", true)]
    [InlineData("destroy", true)]
    [InlineData("destroy component", true)]
    [InlineData("disable", false)]
    public void It_ends_with_its_object_and_closes_its_iterator(string how, bool ends)
    {
        var parent = new SceneObject("parent");
        _owner.Object.Node.SetParent(parent.Node);
        Routine routine = _owner.StartRoutine(Outer());
        _host.Step();
        switch (how)
        {
            case "stop": _owner.StopRoutine(routine); break;
            case "stop all": _owner.StopAllRoutines(); break;
            case "deactivate": _owner.Object.SetActive(false); break;
            case "deactivate parent": parent.SetActive(false); break;
            case "destroy": _owner.Object.Destroy(); break;
            case "destroy component": _owner.Destroy(); break;
            case "disable": _owner.Enabled = false; break;
        }
        _host.Step();
        Assert.Equal(ends, routine.IsDone);
        Assert.Equal(ends ? ["inner closed", "outer closed"] : [], _log);
        _owner.StopRoutine(routine);
        _owner.StopRoutine(null);

        IEnumerator Outer()
        {
            try
            {
                yield return Inner();
            }
            finally
            {
                _log.Add("outer closed");
            }
        }

        IEnumerator Inner()
        {
            try
            {
                while (true)
                    yield return null;
            }
            finally
            {
                _log.Add("inner closed");
            }
        }
    }

    [Fact]
    public void It_can_stop_itself_and_whoever_waits_for_it_goes_on()
    {
        Routine? self = null;
        self = _owner.StartRoutine(StopMyself());
        Routine waiting = _owner.StartRoutine(WaitForIt());
        _host.Step(2);
        Assert.True(self.IsDone && waiting.IsDone);
        Assert.Equal(["closed"], _log);

        IEnumerator StopMyself()
        {
            try
            {
                yield return null;
                _owner.StopRoutine(self);
                yield return null;
                _log.Add("never");
            }
            finally
            {
                _log.Add("closed");
            }
        }

        IEnumerator WaitForIt()
        {
            yield return self;
        }
    }

    [Fact]
    public void A_failure_ends_only_the_routine_that_failed()
    {
        _host.Expect("first step");
        _host.Expect("later step");
        _host.Expect("the condition");
        _host.Expect("the task");
        Routine[] failing =
        [
            _owner.StartRoutine(Fail(null, "first step")),
            _owner.StartRoutine(Fail(WaitForFrameEnd.Instance, "later step")),
            _owner.StartRoutine(Fail(new WaitUntil(() => throw new InvalidOperationException("the condition")), "")),
            _owner.StartRoutine(Fail(Task.FromException(new InvalidOperationException("the task")), "")),
        ];
        Routine good = _owner.StartRoutine(Good());
        _host.Step(3);
        Assert.All(failing, routine => Assert.True(routine.IsDone));
        Assert.False(good.IsDone);

        static IEnumerator Fail(object? wait, string message)
        {
            if (wait != null)
                yield return wait;
            throw new InvalidOperationException(message);
        }

        static IEnumerator Good()
        {
            while (true)
                yield return null;
        }
    }

    [Fact]
    public void They_end_even_if_the_object_is_on_again_at_once()
    {
        var owner = new SceneObject("restless").Add<Probe>();
        Routine routine = owner.StartRoutine(Steps());
        owner.Do["disabled"] = () => owner.Object.SetActive(true);
        owner.Object.SetActive(false);
        Assert.Equal((true, true), (owner.ActiveAndEnabled, routine.IsDone));

        static IEnumerator Steps()
        {
            yield return null;
        }
    }

    [Fact]
    public void An_inactive_object_runs_none()
    {
        _owner.Object.SetActive(false);
        _host.Expect("not active");
        Assert.True(_owner.StartRoutine(Steps()).IsDone);
        Assert.Empty(_log);

        IEnumerator Steps()
        {
            _log.Add("ran");
            yield return null;
        }
    }
}
