/*
 * Exercises the small helpers around scene objects: the event relay, drag thresholds, shaking,
 * singletons, coroutines, tasks and layout rectangles. Tests that need the engine start a
 * GameHost, add components to fresh SceneObjects and then move time on by Step or Run, because
 * much of the behaviour only shows after a frame. Errors that are meant to be reported are
 * announced with host.Expect before the code that causes them. The host is disposed at the end of
 * each such test.
 */
using System.Collections;
using System.Numerics;
using Core.Utils;
using Extensions;
using Veltrane;

namespace Tests.Core;

public class SceneHelperTests
{
    [Fact]
    public void The_model_hears_frames_and_pauses_until_the_relay_is_cleaned_up()
    {
        using var host = new GameHost();
        var relay = new SceneObject("app").Add<EngineEventListener>();
        int frames = 0, lateFrames = 0;
        List<bool> pauses = [];
        // The same handler is added twice on purpose: one frame then counts 2, and the single
        // removal below takes away one of the two.
        relay.OnUpdate += Count;
        relay.OnUpdate += Count;
        relay.OnLateUpdate += (_, _) => lateFrames++;
        relay.OnApplicationPaused += pauses.Add;
        host.Step();
        Assert.Equal((2, 1), (frames, lateFrames));

        relay.OnUpdate -= Count;
        host.Pause();
        host.Resume();
        // One subscription is left, so 2 + 1 = 3: pausing and resuming together bring a single
        // update.
        Assert.Equal(3, frames);

        relay.Cleanup();
        host.Step();
        Assert.Equal(3, frames);
        Assert.Equal([true, false], pauses);

        void Count(float deltaTime, float unscaledDeltaTime) => frames++;
    }

    /// <summary>
    /// A density of 420 times 0.1 gives 42 pixels. A density of 0 must not give a threshold of 0,
    /// so a fixed density stands in and the result is 9.
    /// </summary>
    [Theory]
    [InlineData(420, 42)]
    [InlineData(0, 9)]
    public void The_distance_of_a_drag_follows_the_screens_density(float dpi, float pixels)
    {
        using var host = new GameHost();
        App.Device = App.Device with { Dpi = dpi };
        var input = new SceneObject("input").Add<PointerInput>();
        input.Object.Add<DragThresholdDpiScaling>().thresholdPixelsPerDpi = 0.1f;
        host.Step();
        Assert.Equal(pixels, input.DragThreshold);
    }

    [Fact]
    public void A_shake_stays_near_its_place_and_ends_there()
    {
        using var host = new GameHost();
        var shake = new SceneObject("bell").Add<Shake>();
        var place = new Vector3(3, 4, 0);
        shake.Node.LocalPosition = place;
        shake.xAxis = new ShakeAxis { active = true, amount = 0.5f };
        shake.StartShaking(2);
        // A call during a running shake does not prolong it: the first two seconds hold, so the
        // node is back in place after 2.5 seconds and not after ten.
        shake.StartShaking(10);

        host.Run(TimeSpan.FromSeconds(1));
        Assert.NotEqual(place, shake.Node.LocalPosition);
        // Only the x axis is active, so y stays exact while x may stray by the amount of 0.5 to
        // either side of 3.
        Assert.Equal(place.Y, shake.Node.LocalPosition.Y);
        Assert.InRange(shake.Node.LocalPosition.X, 2.5f, 3.5f);

        host.Run(TimeSpan.FromSeconds(1.5));
        Assert.Equal(place, shake.Node.LocalPosition);

        // A duration this close to zero makes a shake that does not end by itself, so the node is
        // still displaced five seconds later.
        shake.StartShaking(0.0005f);
        host.Run(TimeSpan.FromSeconds(5));
        Assert.NotEqual(place, shake.Node.LocalPosition);
    }

    [Fact]
    public void A_second_singleton_goes_with_its_object_until_the_first_is_gone()
    {
        using var host = new GameHost();
        var first = new SceneObject("first").Add<Lighthouse>();
        var second = new SceneObject("second");
        second.Add<Lighthouse>();
        // The duplicate takes its whole object with it, and the check comes after a frame has
        // passed. The first instance stays registered.
        host.Step();
        Assert.False(second.Exists());
        Assert.Same(first, Lighthouse.GetInstance());

        first.Object.Destroy();
        host.Step();
        Assert.False(Lighthouse.Exists());
        // With the first one gone the place is free again, so a newcomer is accepted and becomes
        // the instance.
        Assert.Same(new SceneObject("third").Add<Lighthouse>(), Lighthouse.GetInstance());
    }

    [Fact]
    public void A_routine_of_a_plain_object_can_be_stopped_at_any_time()
    {
        using var host = new GameHost();
        var runner = new SceneObject("runner").Add<CoroutineRunner>();
        int steps = 0;
        Action stop = runner.RunCoroutine(Steps());
        host.Step();
        stop();
        host.Step();
        // The routine counts once when it starts and once in the first frame. The frame after the
        // stop adds nothing.
        Assert.Equal(2, steps);

        runner.Object.Destroy();
        host.Step();
        // The stop action must stay harmless when it is called a second time and its runner no
        // longer exists.
        stop();

        IEnumerator Steps()
        {
            while (true)
            {
                steps++;
                yield return null;
            }
        }
    }

    [Fact]
    public void Tasks_that_nobody_awaits_report_their_failure()
    {
        using var host = new GameHost();
        host.Expect("spilt milk");
        FailLater().DoNotAwait();
        // The delay is 1000 milliseconds on the game's clock, so two seconds of host time carry
        // the task past its exception.
        host.Run(TimeSpan.FromSeconds(2));
        host.Expect("at once");
        // This task has failed before DoNotAwait sees it, and no further frame is run for the
        // report.
        Task.FromException(new Exception("at once")).DoNotAwait();

        static async Task FailLater()
        {
            await Clock.Delay(1000);
            throw new Exception("spilt milk");
        }
    }

    [Fact]
    public void Retries_stop_with_the_last_error_and_at_once_when_cancelled()
    {
        using var host = new GameHost();
        int attempts = 0;
        for (int i = 1; i <= 3; i++) host.Expect($"attempt {i}");
        // Two retries come on top of the first attempt, which makes the three attempts announced
        // above. The caller gets the exception of the last one.
        Exception last = Assert.Throws<Exception>(() => host.Await(AsyncUtils.Retry<int>(Fail, 2, 1, "to bake")));
        Assert.Equal("attempt 3", last.Message);
        Assert.Equal(3, attempts);
        Assert.ThrowsAny<OperationCanceledException>(() => host.Await(AsyncUtils.Retry<int>(() => Task.FromCanceled<int>(new(true)), 2, 1, "to bake")));
        // With -1 not even a first attempt is allowed, so Retry throws a message of its own
        // instead of one from Fail.
        Assert.Contains("exceeded max retries", Assert.Throws<Exception>(() => host.Await(AsyncUtils.Retry<int>(Fail, -1, 1, "to bake"))).Message);

        Task<int> Fail() => Task.FromException<int>(new Exception($"attempt {++attempts}"));
    }

    [Fact]
    public void A_callback_becomes_a_task()
    {
        Action<string, int>? answer = null;
        Task<(string, int)> task = AsyncUtils.ToAsync<string, int>(callback => answer = callback);
        Assert.False(task.IsCompleted);
        answer!("flour", 2);
        // The task can be completed once only; a second answer throws at the caller and leaves the
        // first result in place.
        Assert.ThrowsAny<InvalidOperationException>(() => answer("flour", 3));
        Assert.Equal(("flour", 2), task.Result);
        // An exception thrown while the callback is being handed over ends up in the task instead
        // of reaching the caller.
        Assert.True(AsyncUtils.ToAsync<int>(_ => throw new IOException()).IsFaulted);
    }

    [Fact]
    public void Rectangles_are_resized_about_their_pivot_and_found_in_the_world()
    {
        using var host = new GameHost();
        LayoutRect rect = new SceneObject("card", layout: true).Rect;
        rect.SetSize(new Vector2(100, 50));
        rect.Pivot = new Vector2(0, 1);
        // Read after the pivot is set, so that only the resizing can move it. Pivot (0, 1) is the
        // upper left corner, hence the rectangle grows right and down and its lowest y is place.Y
        // - 80.
        Vector3 place = rect.Position;
        rect.SetWidth(200);
        rect.SetHeight(80);
        Assert.Equal((place, new Vector2(200, 80)), (rect.Position, rect.GetSize()));
        Rect corners = rect.GetScreenCoordinatesOfCorners();
        Assert.Equal(new Rect(place.X, place.Y - 80, 200, 80), corners);
        Assert.Equal(corners.Center, rect.Center());
    }

    /// <summary>
    /// With density 0 the result still follows the factor: 0.5 gives 46 and 0.375 gives 34, as a
    /// density of about 92 would. 441 times 0.1 is 44.1 and becomes 44 whole pixels.
    /// </summary>
    [Theory]
    [InlineData(0, 0.5f, 46)]
    [InlineData(0, 0.375f, 34)]
    [InlineData(441, 0.1f, 44)]
    public void A_drag_takes_the_same_way_on_every_screen(float dpi, float pixelsPerDpi, float threshold)
    {
        using var host = new GameHost();
        App.Device = App.Device with { Dpi = dpi };
        var input = new SceneObject("input").Add<PointerInput>();
        input.Object.Add<DragThresholdDpiScaling>().thresholdPixelsPerDpi = pixelsPerDpi;
        host.Step();
        Assert.Equal(threshold, input.DragThreshold);
    }

    private sealed class Lighthouse : SceneObjectSingleton<Lighthouse>;
}
