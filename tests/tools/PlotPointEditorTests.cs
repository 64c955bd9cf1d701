/*
 * Uses the tutorial editor by its buttons, and its data provider directly, to check that sequences
 * can be built, previewed and loaded without changing the authored data. The constructor opens the
 * editor's scene for each test, and Tap and Choose do the clicking. Results are read from the
 * editor's preview controller, which holds the frames being worked on.
 */
using System.Numerics;
using Core;
using Quarn.Framework;
using Quarn.Implementation;
using Quarn.Tools;

namespace Tests.Tools;

public sealed class PlotPointEditorTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly PlotPointEditor _editor;

    public PlotPointEditorTests()
    {
        Start.Game(_host, new StartOptions { Scene = "tutorial_editor" });
        // The editor is looked up only after a few steps, when the scene has had time to set
        // itself up.
        _host.Step(4);
        _editor = SceneObject.FindAny<PlotPointEditor>()!;
    }

    private EditorPlotPointController Preview => _editor.controller;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_sequence_is_assembled_and_previewed_by_taps()
    {
        Tap("SequenceButton", "New", "DeleteFrame", "PanLeft", "ActorButton", "AddBubble", "SceneryButton", "Swap", "Confirm");
        PlotPointFrameData first = Preview.CurrentFrame;
        // A new actor is placed against the pan, 800 and -800 adding up to 0, so that it appears
        // in the middle of the panned view.
        Assert.Equal((new Vector2(800, 0), new Vector3(-800, 0, 0), PlotPointLayer.Foreground), (first.panPosition, first.actors[0].position, first.actors[0].layer));
        Assert.NotNull(first.sceneryPrefab);

        Tap("ActorLayer");
        Choose("Overlay");
        Assert.Equal(PlotPointLayer.Overlay, first.actors[0].layer);

        Tap("CopyFrame", "Next", "DeleteActor", "ActorButton", "AddImage", "ActorButton", "AddText", "ShiftLeft", "ActionButton", "AddAction");
        Choose("next");
        // The copy loses its one actor, gains an image and a text, and is then moved before the
        // original. Hence two actors in front and one behind, with the copy, at index 0, still
        // selected.
        Assert.Equal([2, 1], Preview.frames.Select(frame => frame.actors.Length));
        Assert.Equal((0, false), (Preview.currentFrameIndex, Preview.isPlaying));

        Tap("Play");
        // Playing runs the copy's "next" action, which leads on to the original, now the second
        // frame. The deletion below therefore removes the original and falls back to index 0.
        Assert.Same(first, Preview.CurrentFrame);
        Tap("Pause", "DeleteFrame", "SequenceButton", "Save", "Location");
        Assert.Equal((0, 1), (Preview.currentFrameIndex, Preview.frames.Length));
        Assert.Equal("Select File Location", SceneObject.Find("Location/Text")!.Get<Label>()!.Text);
        _host.Picture("tools_editor_save");
    }

    [Fact]
    public void A_loaded_sequence_is_a_copy()
    {
        Tap("SequenceButton", "Load");
        Choose("day1.hiring");
        Assert.Equal(["day1.hiring_F00", "day1.hiring_F01"], Preview.activeSequence!.frameIds);
        Tap("Next");
        _host.Run(1);
        _host.Picture("tools_editor");

        // Empties the second frame, then loads again and returns to it. Had the editor worked on
        // the authored objects themselves, they would now be empty.
        Tap("ActorButton", "ClearActors", "ActionButton", "ClearActions", "SequenceButton", "Load", "Confirm", "Next");
        Assert.NotEmpty(Preview.CurrentFrame.actors);
        Assert.NotEmpty(Preview.CurrentFrame.actionIds);
    }

    [Fact]
    public void Every_authored_sequence_can_be_played_without_the_game()
    {
        foreach (IPlotPointSequenceData sequence in _editor.dataProvider.GetAllData<IPlotPointSequenceData>())
        {
            _editor.LoadSequence(sequence, 0);
            Preview.Play(null, false);
            // Goes one past the last index on purpose: with two frames it sets 1 and then 2, which
            // must end the sequence without an error. Nothing is asserted, as an exception is what
            // would fail the test.
            for (int frame = 1; frame <= sequence.frameIds.Length; frame++)
            {
                _host.Step();
                Preview.SetFrameIndex(frame);
            }
            Preview.Pause();
        }
    }

    [Fact]
    public void Working_data_hides_base_data_but_the_two_never_mix()
    {
        var provider = new PlotPointEditorDataProvider();
        PlotPointFrameData a = new() { id = "a" }, b = new() { id = "b" }, working = new() { id = "a" };
        provider.AddData(a);
        provider.AddData(b);
        provider.AddWorkingData(working);

        Assert.Same(working, provider.GetData<PlotPointFrameData>("a"));
        // A single id prefers the working data, but a list of ids is answered from the base data
        // alone, so no frame under edit slips into an authored set. GetAllData gives both, the
        // working data first.
        Assert.Equal([a, b], provider.GetData<PlotPointFrameData>(["a", "b"]));
        Assert.Equal([working, a, b], provider.GetAllData<PlotPointFrameData>());
        Assert.Empty(provider.GetAssets<PlotPointFrameData>([]));
        Assert.Equal("PlotPointFrameData with ID c could not be found",
            Assert.Throws<PlotPointDataNotFoundException>(() => provider.GetData<PlotPointFrameData>(["a", "c"])).Message);
    }

    /// <summary>
    /// The steps after each tap let the editor react, so that a button opened by one tap is there
    /// for the next.
    /// </summary>
    private void Tap(params string[] names)
    {
        foreach (string name in names)
        {
            _host.Tap(name);
            _host.Step(2);
        }
    }

    /// <summary>
    /// Works in a dialog that has a "Choice" list. The option must match exactly one label in full,
    /// or Single throws.
    /// </summary>
    private void Choose(string option)
    {
        Tap("Choice");
        _host.Picture("tools_editor_choice");
        Label row = SceneObject.Find("List")!.GetAllInChildren<Label>().Single(label => label.Text == option);
        _host.Tap(Camera.Main!.WorldToScreen(row.Node.Position));
        Tap("Confirm");
    }
}
