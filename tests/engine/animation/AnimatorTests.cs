/*
 * Plays small animation graphs in a host and checks which events they call, which state they end
 * in and what they leave on the nodes. Clip builds a clip, and Animate puts it to work on a new
 * object whose Notes component writes each event into the list shared by the test. Time moves on
 * only through Run, Step or Motion.Step. The order of that list is often the actual check, since
 * events must come once and in sequence whatever the frame length.
 */
using System.Numerics;

namespace Tests.Engine.Animation;

public sealed class AnimatorTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly List<string> _heard = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void An_ending_clip_calls_its_last_event_and_its_state_can_be_left_by_its_end()
    {
        // The last event sits exactly at the clip's length, where the state is also left. It has
        // to be called before the first event of the next clip.
        AnimationClip open = Clip("Open", 0.5f, [new(0, "Note", "start"), new(0.5f, "Note", "end")]);
        AnimationClip shut = Clip("Shut", 0.3f, [new(0, "Note", "shutting"), new(0.3f, "Note", "shut")]);
        Animator animator = Animate(new AnimationGraph("Box", [],
            [new AnimationState("Open", open) { Transitions = [new("Shut")] }, new AnimationState("Shut", shut)]));

        _host.Run(0.45);
        Assert.Equal(["start"], _heard);
        _host.Run(1);

        Assert.Equal(["start", "end", "shutting", "shut"], _heard);
        // Shut has no transition, so it stays the current state with its time at or past the end.
        Assert.True(animator.CurrentState is { Name: "Shut", NormalizedTime: >= 1 });
    }

    [Fact]
    public void A_loop_far_outside_the_view_goes_on_unseen_and_is_up_to_date_when_it_comes_near()
    {
        // The scale at time t is 1 + t. Out of view the event at second 1 still comes but the
        // curve is not written; once near, the next frame shows 3, the value for about two
        // seconds.
        AnimationClip grow = Clip("Grow", 4, [new(1, "Note", "tick")], new CurveTrack("", "LocalScale", Curve.Linear((0, 1), (4, 5))), loop: true);
        Node far = Animate(new AnimationGraph("Tree", [], [new AnimationState("Grow", grow)]), thing => thing.Node.LocalPosition = new Vector3(0, 30, 0)).Node;

        _host.Run(2);
        Assert.Equal(["tick"], _heard);
        Assert.Equal(1, far.LocalScale.X);

        far.LocalPosition = new Vector3(0, 8, 0);
        _host.Step();
        Assert.Equal(3, far.LocalScale.X, 0.05);
    }

    [Fact]
    public void Events_come_once_and_in_order_however_long_a_frame_is()
    {
        AnimationClip round = Clip("Round", 0.1f, [new(0, "Note", "a"), new(0.04f, "Note", "b"), new(0.1f, "Note", "c")], loop: true);
        AnimationClip rest = Clip("Rest", 0, []);
        var graph = new AnimationGraph("Wheel", [],
            [new AnimationState("Round", round) { Transitions = [new("Rest", exitTime: 3)] }, new AnimationState("Rest", rest)]);
        // At 4 frames a second one frame spans 0.25 seconds, two and a half rounds of the clip.
        // The exit after three rounds must still give three full sets, without the "a" that would
        // open a fourth.
        foreach (int frameRate in new[] { 4, 7, 60 })
        {
            _heard.Clear();
            GameTime.TargetFrameRate = frameRate;
            Animate(graph);
            _host.Run(0.6);
            Assert.Equal("abcabcabc", string.Concat(_heard));
        }
    }

    [Fact]
    public void A_clip_left_early_by_its_own_exit_still_calls_the_rest_but_an_interrupted_one_does_not()
    {
        AnimationClip clip = Clip("Fly", 1, [new(0.9f, "Note", "landed")]);
        var graph = new AnimationGraph("Plane", [new("Shot", ParameterKind.Trigger)],
            [new AnimationState("Fly", clip) { Transitions = [new("Idle", exitTime: 0.8f)] }, new AnimationState("Idle")],
            [new("Idle", "Shot")]);

        Animate(graph);
        _host.Run(0.85);
        // The state is left at 0.8, before the event at 0.9, yet the event has been called by
        // 0.85: leaving by the clip's own exit delivers what remains.
        Assert.Equal(["landed"], _heard);

        Animator shot = Animate(graph);
        _host.Run(0.5);
        // This transition applies from any state and interrupts the clip at 0.5, so its event is
        // dropped and the list keeps the one entry of the first run.
        shot.SetTrigger("Shot");
        _host.Run(1);
        Assert.Equal(["landed"], _heard);
        Assert.True(shot.CurrentState.Is("Idle"));
    }

    [Fact]
    public void An_event_can_pull_the_next_round_through_a_trigger()
    {
        // Next sets the trigger at the very end of the clip, and that must still count when the
        // state is left. With Left at 3, the call below uses one and two events use the others,
        // which makes three rounds.
        AnimationClip item = Clip("Item", 0.2f, [new(0.2f, nameof(Notes.Next)), new(0.2f, "Note", "done")]);
        Animator animator = Animate(new AnimationGraph("Queue", [new("Show", ParameterKind.Trigger)],
            [new AnimationState("Idle"), new AnimationState("Item", item) { Transitions = [new("Idle")] }], [new("Item", "Show")]));
        Notes notes = animator.Get<Notes>()!;
        notes.Left = 3;
        notes.Next();
        _host.Run(2);

        Assert.Equal(["done", "done", "done"], _heard);
        Assert.True(animator.CurrentState.Is("Idle"));
        Assert.True(Motion.IsAtRest);
    }

    [Fact]
    public void What_a_clip_touched_goes_back_when_the_next_one_leaves_it_alone()
    {
        var pulse = new AnimationClip("Pulse", [
            new CurveTrack("", "LocalScale", Curve.Linear((0, 1), (1, 2))),
            new CurveTrack("Badge", "Active", Curve.Constant(0)),
            new CurveTrack("Badge", "LocalPosition.X", Curve.Linear((0, 0), (1, 10)))]);
        Animator animator = Animate(new AnimationGraph("Row", [new("Pulse", ParameterKind.Bool)],
            [new AnimationState("Idle") { Transitions = [new("Pulse", "Pulse")] }, new AnimationState("Pulse", pulse) { Transitions = [new("Idle", "!Pulse") { Duration = 0.4f }] }]),
            thing => new SceneObject("Badge", thing.Node).Node.LocalPosition = new Vector3(3, 4, 0));
        Node row = animator.Node, badge = row.Find("Badge")!;

        // The curves last one second and then hold: scale 2, x at 10, the badge off. Its y of 4
        // stays, since the track writes x alone. A finished clip counts as rest although its state
        // is still current.
        animator.SetBool("Pulse", true);
        _host.Run(3);
        Assert.Equal((new Vector3(2), false, new Vector3(10, 4, 0)), (row.LocalScale, badge.Object.Active, badge.LocalPosition));
        Assert.True(Motion.IsAtRest);

        animator.SetBool("Pulse", false);
        // Half of the 0.4 second blend from scale 2 back to 1, so about 1.5. Afterwards each
        // touched value is the one from before the clip, including x = 3 and the active flag.
        _host.Run(0.2);
        Assert.InRange(row.LocalScale.X, 1.2f, 1.8f);
        _host.Run(0.5);
        Assert.Equal((Vector3.One, true, new Vector3(3, 4, 0)), (row.LocalScale, badge.Object.Active, badge.LocalPosition));
    }

    [Fact]
    public void A_clip_can_follow_a_parameter()
    {
        AnimationClip swipe = Clip("Swipe", 2, [new(1, "Note", "half")], new CurveTrack("", "LocalRotation", Curve.Linear((0, 0), (2, 90))));
        Animator animator = Animate(new AnimationGraph("Stick", [new("SwipeProgress", ParameterKind.Float)],
            [new AnimationState("Swipe", swipe) { TimeParameter = "SwipeProgress" }]));

        // The parameter is a share of the clip, so 0.75 means 1.5 of 2 seconds and 67.5 degrees.
        // Events come only when time moves forward across them: going back to 0.1 calls nothing,
        // and going on to 1 calls "half" again.
        foreach ((float progress, int events) in new[] { (0.25f, 0), (0.75f, 1), (0.1f, 1), (1f, 2) })
        {
            animator.SetFloat("SwipeProgress", progress);
            _host.Step(3);
            Assert.Equal(progress * 90, animator.Node.LocalRotation, 0.01);
            Assert.Equal(events, _heard.Count);
        }
    }

    [Fact]
    public void Inactive_it_starts_anew_or_keeps_its_state_and_disabled_it_holds()
    {
        AnimationClip clip = Clip("Run", 1, []);
        var graph = new AnimationGraph("Runner", [], [new AnimationState("Wait"), new AnimationState("Run", clip)]);
        Animator forgetful = Animate(graph), keeper = Animate(graph), held = Animate(graph);
        keeper.KeepStateWhileInactive = true;
        Animator[] all = [forgetful, keeper, held];
        foreach (Animator animator in all)
            animator.Play("Run");
        _host.Run(0.5);

        forgetful.Object.SetActive(false);
        keeper.Object.SetActive(false);
        held.Enabled = false;
        // None of the three may advance during this second. Switched off with its object, an
        // animator forgets its state unless told to keep it; merely disabled, it holds both state
        // and time.
        _host.Run(1);
        forgetful.Object.SetActive(true);
        keeper.Object.SetActive(true);
        held.Enabled = true;
        _host.Step();

        Assert.Equal(["Wait", "Run", "Run"], all.Select(animator => animator.CurrentState.Name));
        Assert.All(all[1..], animator => Assert.InRange(animator.CurrentState.NormalizedTime, 0.45f, 0.6f));
    }

    [Fact]
    public void It_can_be_told_what_to_play_before_it_is_first_active()
    {
        AnimationClip slide = Clip("SlideIn", 1, [], new CurveTrack("", "LocalPosition.X", Curve.Linear((0, 100), (1, 0))));
        Animator animator = Animate(new AnimationGraph("Panel", [new("Shine", ParameterKind.Bool)],
            [new AnimationState("Hidden"), new AnimationState("SlideIn", slide)]), thing => thing.SetActive(false));
        // Parameters and Play have to work before the first activation, and CurrentState answers
        // at once. Activation then applies the first pose without waiting for a frame.
        animator.SetBool("Shine", true);
        animator.Play("SlideIn");
        Assert.True(animator.CurrentState.Is("SlideIn"));

        animator.Object.SetActive(true);

        // It is never seen in its old place.
        Assert.Equal(100, animator.Node.LocalPosition.X);
        Assert.True(animator.GetBool("Shine"));
    }

    [Fact]
    public void Playing_allocates_nothing_and_rest_costs_nothing()
    {
        AnimationClip bob = Clip("Bob", 0.3f, [new(0.1f, nameof(Notes.Ignore), 2)],
            new CurveTrack("", "LocalPosition", Curve.Smooth((0, 0), (0.15f, 1), (0.3f, 0))), loop: true);
        Animator animator = Animate(new AnimationGraph("Buoy", [new("Still", ParameterKind.Bool)],
            [new AnimationState("Bob", bob) { Transitions = [new("Still", "Still")] }, new AnimationState("Still")]));
        Tween.To(animator, 0f, 1f, 100, Ease.Out, share => animator.Node.LocalRotation = share);
        // A second of running first gets one-time allocations out of the way, so that the
        // measurement sees only steady playing: a looping curve, an event with a number and a
        // tween.
        _host.Run(1);

        // The counter belongs to this thread, so tests running on others can't disturb it.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
            Motion.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Theory]
    [InlineData("Nowhere", "", "no state called Nowhere")]
    [InlineData("Idle", "Amonut > 3", "no parameter called Amonut")]
    [InlineData("Idle", "Amount ~ 3", "is no condition")]
    public void A_graph_with_a_wrong_name_is_refused(string to, string when, string complaint)
    {
        // Names and conditions are checked when the graph is built, so a misspelt one fails here
        // and not while playing.
        var problem = Assert.Throws<FormatException>(() => new AnimationGraph("Odd", [new("Amount", ParameterKind.Int)],
            [new AnimationState("Idle") { Transitions = [new(to, when)] }]));
        Assert.Contains(complaint, problem.Message);
        // A transition from any state needs a condition, as it would otherwise apply all the time.
        Assert.Throws<FormatException>(() => new AnimationGraph("Restless", [], [new AnimationState("Idle")], [new("Idle")]));
    }

    [Fact]
    public void An_event_that_fails_or_that_nobody_has_is_reported_and_stops_nothing()
    {
        _host.Expect("a clip calls Missing");
        _host.Expect("broken");
        // All three events fall on time 0. The unknown name and the exception are each reported,
        // and the third event must still arrive.
        Animate(new AnimationGraph(Clip("Odd", 0.1f, [new(0, "Missing"), new(0, nameof(Notes.Break)), new(0, "Note", "fine")])));
        _host.Step(2);
        Assert.Equal(["fine"], _heard);
    }

    [Fact]
    public void An_event_that_brings_something_calls_only_who_takes_it()
    {
        // Both events name Note, but the one with a text fits only the method in Notes and the one
        // without only that in Bell. Each calls the method whose parameters match.
        Animator animator = Animate(new AnimationGraph(Clip("Odd", 0.1f, [new(0, "Note", "fine"), new(0, "Note")])));
        animator.Object.Add<Bell>().Heard = _heard;
        _host.Step(2);
        Assert.Equal(["fine", "ding"], _heard);
    }

    private static AnimationClip Clip(string name, float length, ClipEvent[] events, AnimationTrack? track = null, bool loop = false) =>
        new(name, track == null ? [] : [track], events, loop, length);

    /// <summary>
    /// Runs prepare before the animator is added, so children, positions and the active flag are in
    /// place when the graph is assigned. Each call makes a separate object, but all of them write
    /// to the same list.
    /// </summary>
    private Animator Animate(AnimationGraph graph, Action<SceneObject>? prepare = null)
    {
        var thing = new SceneObject("Thing");
        prepare?.Invoke(thing);
        thing.Add<Notes>().Heard = _heard;
        var animator = thing.Add<Animator>();
        animator.Motions = graph;
        return animator;
    }

    private sealed class Notes : Component
    {
        public List<string> Heard = [];
        public int Left;

        public void Next()
        {
            if (Left-- > 0)
                Get<Animator>()!.SetTrigger("Show");
        }

        public void Ignore(int number) => Left = number;

        public void Break() => throw new InvalidOperationException("broken");

        /// <summary>
        /// Clip events find this by its name, private or not, so renaming it means changing the
        /// text in the clips as well.
        /// </summary>
        private void Note(string text) => Heard.Add(text);
    }

    private sealed class Bell : Component
    {
        public List<string> Heard = [];

        private void Note() => Heard.Add("ding");
    }
}
