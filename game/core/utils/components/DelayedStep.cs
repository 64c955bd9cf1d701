namespace Core.Utils;

/// <summary>
/// The next step of a sequence that must not get lost. A routine ends when its object is hidden, as by a dialog that pushes in;
/// this only waits for as long as its owner doesn't tick.
/// </summary>
public sealed class DelayedStep
{
    private Action? _step;
    private float _secondsLeft;

    /// <summary>Takes the place of a step that still waits.</summary>
    public void After(float seconds, Action step)
    {
        // What the frame of the last step was late by counts towards this one, so that a chain keeps its pace.
        _secondsLeft = seconds + Math.Min(_secondsLeft, 0);
        _step = step;
    }

    /// <summary>To be called in every frame.</summary>
    public void Tick()
    {
        if (_step is not { } step) return;
        _secondsLeft -= GameTime.Delta;
        if (_secondsLeft > 0) return;
        _step = null;
        step();
        if (_step is null) _secondsLeft = 0;
    }
}
