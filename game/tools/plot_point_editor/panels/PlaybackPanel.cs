/*
 * Passes the buttons' clicks straight to the controller and lets its onFrameSet event decide which
 * step buttons can be used.
 */
namespace Quarn.Tools;

/// <summary>Plays, pauses and steps the preview.</summary>
public class PlaybackPanel : CanvasGroupContextReceiver
{
    [Authored]
    private EditorPlotPointController _controller = null!;

    [Authored]
    private Button _previousButton = null!, _nextButton = null!, _playButton = null!, _pauseButton = null!;

    protected override void OnCreated()
    {
        // With 3 frames, index 0 disables previous and index 2 disables next. The step handlers
        // pass their index unclamped, so they count on this to stay within the frames.
        _controller.onFrameSet += index => (_previousButton.Interactable, _nextButton.Interactable) = (index > 0, index + 1 < _controller.frames.Length);
        _previousButton.Clicked.Add(() => _controller.SetFrameIndex(_controller.currentFrameIndex - 1));
        _nextButton.Clicked.Add(() => _controller.SetFrameIndex(_controller.currentFrameIndex + 1));
        _playButton.Clicked.Add(() => _controller.Play(null, waitForClearMainScreen: false));
        _pauseButton.Clicked.Add(_controller.Pause);
    }
}
