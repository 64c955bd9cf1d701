/*
 * Plays small tutorial databases inside a whole running game and checks which sequence starts,
 * waits, is skipped or is interrupted. The constructor first gets rid of the day's own tutorials
 * and only then subscribes to the controller, so _told begins empty. A test loads its data, drives
 * the game by taps, keys, events or passing time, and compares the active sequence, the current
 * frame or the order of the notes in _told. The condition "morning" is met as soon as a database
 * is loaded, while "contest", "after_a" and "milestone" wait for something to happen.
 */
using Quarn.Framework;
using Quarn.Implementation;
using UI.Modals;
using Veltrane;

namespace Tests.Tutorials;

public sealed class PlaybackTests : IDisposable
{
    private readonly WholeGame _game = new(tutorials: true);
    /// <summary>
    /// Notes in the order of the controller's callbacks. A sequence played past its last frame
    /// leaves started, completed and ended; a skipped one leaves only started and ended.
    /// </summary>
    private readonly List<string> _told = [];

    public PlaybackTests()
    {
        // The day's tutorials must be over before the callbacks are attached, or their notes would
        // come first in _told and break the exact comparisons.
        _game.SkipTutorials();
        _game.Host.Run(1.5);
        _game.Tutorials.onSequenceStarted += sequence => _told.Add("started " + sequence.id);
        _game.Tutorials.onSequenceCompleted += sequence => _told.Add("completed " + sequence.id);
        _game.Tutorials.onSequenceEnded += sequence => _told.Add("ended " + sequence.id);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Both sequences are due at once, but "b" has to wait its turn, and the pause makes the gap
    /// between them visible. Only "a" carries the save flag, so loading the same data again passes
    /// over it and begins with "b", although both have ended before.
    /// </summary>
    [Fact]
    public void Sequences_take_turns_and_only_saved_ones_stay_away()
    {
        Load("morning", "morning");
        _game.Get<Veltrane.IPlotPointService>().PausePlayback();
        // Two taps pass the frames "one" and "two" and so complete "a"; "b" may not follow while
        // playback is paused.
        _game.Tap("NextFrame", "NextFrame");
        Assert.Null(_game.Sequence);
        _game.Get<Veltrane.IPlotPointService>().ResumePlayback();
        _game.Host.Run(0.5);
        _game.Tap("SkipStory");
        Assert.Equal(["started a", "completed a", "ended a", "started b", "ended b"], _told);

        Load("morning", "morning");
        Assert.Equal("b", _game.Sequence);
    }

    /// <summary>
    /// The button's place is taken while it can still be reached, because the later taps go to that
    /// spot on the screen and not to the button. The first tap after the end is swallowed and the
    /// main screen stays clear; the next one, after a second's wait, gets through.
    /// </summary>
    [Fact]
    public void One_tap_too_many_on_next_does_not_reach_the_tab_beneath()
    {
        Load("morning", "morning");
        _game.Tap("SkipStory");
        var next = Finger.Reach(SceneObject.Find("NextFrame")!.Get<Button>()!)!.Value;
        while (_game.Tutorials.isPlaying) _game.Tap("NextFrame");
        _game.Host.Tap(next);
        _game.Host.Run(1);
        Assert.True(_game.Screens.IsClearMainScreen());

        _game.Host.Tap(next);
        _game.Host.Run(1);
        Assert.False(_game.Screens.IsClearMainScreen());
    }

    /// <summary>
    /// Two taps on one spot with no time between them count as one. If the first pair counted
    /// twice, "a" would be completed; if the second did, "b" would be skipped as well.
    /// </summary>
    [Fact]
    public void A_double_click_goes_on_by_one_frame_and_skips_one_story()
    {
        Load("morning", "morning");
        foreach (string button in new[] { "NextFrame", "SkipStory" })
        {
            var place = Finger.Reach(SceneObject.Find(button)!.Get<Button>()!)!.Value;
            _game.Host.Tap(place);
            _game.Host.Tap(place);
            _game.Host.Run(0.5);
        }
        Assert.Equal(("b", "one"), (_game.Sequence, _game.Frame));
        Assert.Equal(["started a", "ended a", "started b"], _told);
    }

    /// <summary>
    /// The key belongs to the dialog on top, so the frame stays "one" until that is closed.
    /// </summary>
    [Fact]
    public void A_press_of_the_space_bar_goes_on_by_one_frame_unless_it_is_meant_for_something_above()
    {
        Load("morning", "contest");
        Modal above = _game.Screens.ShowModal<CloseGameConfirmModal>(forceToTopOfQueue: true)!;
        _game.Host.PressKey(Key.Space);
        Assert.Equal("one", _game.Frame);
        above.Close();
        _game.Host.Step();

        // A key held down is still a single press. If it repeated, it would run past "two", the
        // last frame, and Frame would be null.
        _game.Host.PressKey(Key.Space, held: 30);
        Assert.Equal("two", _game.Frame);
    }

    /// <summary>
    /// The interrupted sequence sends no ended note and later starts again from "one", not from
    /// "two" where it was left. The nudge names a frame of the loaded database, so Load has to come
    /// first.
    /// </summary>
    [Fact]
    public void What_a_nudge_interrupts_starts_over()
    {
        Load("morning", "after_a");
        _game.Tap("NextFrame");
        var nudge = new PlotPointSequenceData { id = "nudge" };
        nudge.SetFrames(["two"]);
        _game.Tutorials.InsertNudge(nudge, waitForClearMainScreen: false);
        _game.Tap("NextFrame");
        Assert.Equal(("a", "one"), (_game.Sequence, _game.Frame));
        // This time "a" really ends, which meets the after_a condition of "b". Take(5) leaves out
        // the notes that follow from it.
        _game.Tap("SkipStory");
        Assert.Equal(["started a", "started nudge", "completed nudge", "ended nudge", "started a"], _told.Take(5));
        Assert.Equal("b", _game.Sequence);
    }

    /// <summary>
    /// The milestone is reached while "a" plays, so "b" is due but held back. With a dialog open,
    /// the end of "a" is not enough and closing the dialog starts "b"; with none open, "b" starts
    /// as soon as "a" is skipped.
    /// </summary>
    [Fact]
    public void A_sequence_that_needs_a_clear_town_waits_for_dialogs_and_other_sequences()
    {
        Load("morning", "milestone");
        _game.Screens.CheckForClearMainScreen();
        // Index 1 is enough for the condition's count of 2.
        Raise<MilestoneCompleteEvent>(reached => reached.milestoneIndex = 1);
        Modal dialog = _game.Screens.ShowModal<ComingSoonModal>(forceToTopOfQueue: false)!;
        _game.Tutorials.Skip();
        Assert.Null(_game.Sequence);
        dialog.Close();
        Assert.Equal("b", _game.Sequence);

        // The town is clear but for the first sequence.
        _game.Get<IStage>().stageSavedData.plotPointSequenceCollectionSaveData.Clear();
        // The saved records are emptied before this load, because "a" is a saved sequence and has
        // to play again.
        Load("morning", "milestone");
        _game.Screens.CheckForClearMainScreen();
        Raise<MilestoneCompleteEvent>(reached => reached.milestoneIndex = 1);
        _game.Tutorials.Skip();
        Assert.Equal("b", _game.Sequence);
    }

    /// <summary>
    /// The same event meets "contest" and skips running actions. The first time, it starts "b",
    /// whose action must escape the skipping and still be Processing; the second time, that action
    /// is already running and becomes Complete, while "b" itself stays active.
    /// </summary>
    [Fact]
    public void The_ascension_skips_the_actions_that_play_but_not_those_that_it_starts()
    {
        Load("morning", "contest");
        _game.SkipTutorials();
        Raise<AscensionStartedEvent>();
        Assert.Equal(("b", PlotPointActionState.Processing), (_game.Sequence, _game.Tutorials.actions[0][0].state));

        Raise<AscensionStartedEvent>();
        Assert.Equal(("b", PlotPointActionState.Complete), (_game.Sequence, _game.Tutorials.actions[0][0].state));
    }

    /// <summary>
    /// Frame "two" brings a dimmer and a pointer of its own, so a skip there has more to clear away
    /// than one on the first frame.
    /// </summary>
    [Fact]
    public void Skipping_on_a_later_frame_takes_its_pointer_away()
    {
        Load("morning", "contest");
        _game.Tap("NextFrame");
        Assert.Equal("two", _game.Frame);
        _game.Tap("SkipStory");
        _game.AssertNothingLeft();
        _game.Tap("UpgradeMode");
        Assert.Equal(["started a", "ended a"], _told);
    }

    /// <summary>
    /// An action with canSkip false keeps the frame "during" and hides both buttons until its 2
    /// seconds are over, even when ContinueButton is tapped.
    /// </summary>
    [Fact]
    public void An_action_that_must_be_done_holds_the_player_and_a_first_time_frame_hides_the_skip_button()
    {
        _game.PlayActions(Story.Action("WaitForSecondsAction", """ "secondsToWait": 2, "canSkip": false """));
        _game.Tap("Tutorials/ContinueButton");
        Assert.Equal(("during", false, false), (_game.Frame, _game.Sees("NextFrame"), _game.Sees("SkipStory")));
        _game.Host.Run(2);
        Assert.True(_game.Sees("NextFrame") && _game.Sees("SkipStory"));

        _game.LoadTutorials("""
            "sequenceCollection": { "id": "test", "activators": [{ "plotPointActivationConditionId": "morning", "plotPointSequenceId": "a" }] },
            "sequences": [{ "id": "a", "frameIds": ["ftue_1"] }], "frames": [{ "id": "ftue_1" }]
            """);
        // The JSON gives this frame nothing but its id, so the id alone is what takes the skip
        // button away.
        Assert.Equal((true, false), (_game.Sees("NextFrame"), _game.Sees("SkipStory")));
    }

    /// <summary>
    /// The actor of "alone" outlasts two frames without actors and then serves the first picture of
    /// "both". The second picture needs another actor at the same time, so there are exactly 2 in
    /// the end.
    /// </summary>
    [Fact]
    public void Actors_are_used_again_but_never_for_two_records_at_once()
    {
        _game.LoadTutorials("""
            "sequenceCollection": { "id": "test", "activators": [{ "plotPointActivationConditionId": "morning", "plotPointSequenceId": "a" }] },
            "sequences": [{ "id": "a", "frameIds": ["alone", "nobody", "nobody", "both"] }],
            "frames": [
              { "id": "alone", "imageActorData": [{ "sprite": "host_smiles" }] }, { "id": "nobody" },
              { "id": "both", "sceneryPrefab": "Dimmer",
                "imageActorData": [{ "sprite": "host_smiles" }, { "sprite": "host_smiles", "position": "670 500", "scale": "-1 1", "layer": "Overlay", "layerOffset": -2 }],
                "textActorData": [{ "text": "Meanwhile, on the jetty", "position": "336 1100", "dimensions": "900 100", "fontSize": 60 }],
                "speechBubbleActorData": [{ "text": "Ahoy!" }, { "text": "Hullo there, is that me in the water?", "position": "670 500", "flip": true, "localizeDict": { "en": "One two three four five six" } }] }
            ]
            """);
        var first = SceneObject.FindAny<PlotPointImageActor>()!;
        _game.Host.Run(1.5);
        _game.Tap("NextFrame", "NextFrame");
        _game.Host.Tap("NextFrame");
        // The second bubble has both a text and an entry for "en", and the entry wins. While its
        // words are still appearing the label holds markup too; 0.7 seconds later only the plain
        // words are left.
        Label words = SceneObject.FindAll<PlotPointSpeechBubbleActor>()[1].GetInChildren<Label>()!;
        Assert.Contains("#00000000", words.Text);
        _game.Host.Run(0.7);
        Assert.Equal("One two three four five six", words.Text);

        List<PlotPointImageActor> hosts = SceneObject.FindAll<PlotPointImageActor>();
        Assert.Equal((2, first), (hosts.Count, hosts[0]));
        Assert.Equal(("Background", "Overlay - 2", 28), (first.GetLayerText(), hosts[1].GetLayerText(), hosts[1].Get<Canvas>()!.Order));
        _game.Look(_game.Tutorials, "story_actors");
    }

    /// <summary>
    /// The actions run one after another, so the second is Pending while the first waits for a goal
    /// that can be collected. The purchases make one ready, the tap satisfies the second action,
    /// and the third moves on to "after" without a tap on NextFrame.
    /// </summary>
    [Fact]
    public void A_goal_is_waited_for_and_its_tap_heard()
    {
        _game.PlayActions(Story.Action("WaitForCanCollectGoalAction"), Story.Action("WaitForGoalCollectAction"), Story.Action("NextFramePlotPointAction"));
        _game.Host.Step(3);
        Assert.Equal(PlotPointActionState.Pending, _game.Tutorials.actions[0][1].state);
        _game.Give("mg01_currency_game", 100);
        _game.Stats.StageGenerators[0].Buy();
        _game.Stats.StageGenerators[0].IncrementGeneratorUnit(4);
        _game.CloseDialogs();
        _game.Host.Step(3);
        _game.Tap("GoalCollectButton");
        Assert.Equal("after", _game.Frame);
    }

    /// <summary>Two sequences of the same two frames, of which "a" is saved.</summary>
    private void Load(string conditionOfA, string conditionOfB) => _game.LoadTutorials($$"""
        "sequenceCollection": { "id": "test", "activators": [
          { "plotPointActivationConditionId": "{{conditionOfA}}", "plotPointSequenceId": "a" },
          { "plotPointActivationConditionId": "{{conditionOfB}}", "plotPointSequenceId": "b" }] },
        "sequences": [{ "id": "a", "save": true, "frameIds": ["one", "two"] }, { "id": "b", "frameIds": ["one", "two"] }],
        "frames": [{ "id": "one", "actionIds": ["point"] }, { "id": "two", "sceneryPrefab": "Dimmer", "actionIds": ["point"] }],
        "actions": [{ "kind": "MaxButtonActionIndicatorActionData", "id": "point" }],
        "activationConditions": [
          { "kind": "PlotPointSequenceEndedActivationConditionData", "id": "after_a", "targetPlotPointSequenceId": "a" },
          { "kind": "NumMilestonesReachedActivationConditionData", "id": "milestone", "count": 2 }]
        """);

    /// <summary>
    /// The event is taken from the bus and filled before it is dispatched, since the dispatch is
    /// immediate and listeners must find the values in place. Without fill it goes out as the bus
    /// gave it.
    /// </summary>
    private void Raise<T>(Action<T>? fill = null) where T : class, IPooledEvent
    {
        var bus = _game.Get<IActionManager>();
        T raised = bus.GetEvent<T>();
        fill?.Invoke(raised);
        bus.DispatchEventImmediate(raised);
    }
}
