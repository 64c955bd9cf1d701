/*
 * Rebuilds the frame views when the controller loads a sequence, and marks the current one when a
 * frame is set. Clicks go to the editor, which changes the sequence, while the controller holds
 * the current index. _views is refilled on a load alone, so the limits on deleting and shifting
 * count the frames of the latest load.
 */
using Quarn.Framework;

namespace Quarn.Tools;

/// <summary>The sequence's frames, and the buttons that copy, delete and move the current one.</summary>
public class FramePanel : CanvasGroupContextReceiver
{
    [Authored]
    private PlotPointEditor _editor = null!;

    [Authored]
    private Button _deleteButton = null!, _copyButton = null!, _shiftLeftButton = null!, _shiftRightButton = null!;

    private FrameView[] _views = [];

    private EditorPlotPointController Controller => _editor.controller;

    private int Current => Controller.currentFrameIndex;

    protected override void OnCreated()
    {
        Controller.onSequenceLoaded += HandleSequenceLoaded;
        Controller.onFrameSet += HandleFrameSet;
        _deleteButton.Clicked.Add(DeleteUnlessOnly);
        _copyButton.Clicked.Add(() => _editor.CopyFrame(Current));
        _shiftLeftButton.Clicked.Add(() => Shift(_editor.ShiftFrameLeft, -1));
        _shiftRightButton.Clicked.Add(() => Shift(_editor.ShiftFrameRight, 1));
    }

    protected override void Toggle(bool active)
    {
        base.Toggle(active);
        // Comes after the base call, so that the number of frames decides whether the object is
        // active, whatever the context asked for.
        Object.SetActive(_views.Length > 0);
    }

    private void HandleSequenceLoaded(IPlotPointSequenceData sequence)
    {
        _views = this.PopulateViewList<FrameView, IPlotPointFrameData>(Controller.frames);
        // Assigned rather than added, because PopulateViewList reuses views and would otherwise
        // gather one handler per load.
        foreach (FrameView view in _views) view.onFrameSelected = chosen => Controller.SetFrameIndex(chosen.index);
        Object.SetActive(_views.Length > 0);
    }

    private void HandleFrameSet(int frameIndex)
    {
        foreach (FrameView view in _views) view.SetSelected(view.index == frameIndex);
        (_shiftLeftButton.Interactable, _shiftRightButton.Interactable) = (frameIndex > 0, frameIndex + 1 < _views.Length);
    }

    private void DeleteUnlessOnly()
    {
        if (_views.Length > 1) _editor.DeleteFrame(Current);
    }

    private void Shift(Action<int> shift, int step)
    {
        // Current is read again once the editor has shifted, so the selection follows the moved
        // frame: from index 1 of 4, a step of 1 selects index 2.
        shift(Current);
        Controller.SetFrameIndex(Math.Clamp(Current + step, 0, _views.Length - 1));
    }
}
