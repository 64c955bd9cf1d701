namespace UI;

/// <summary>Counts the icons of a spray that are still to arrive, and tells of each and of the last.</summary>
internal sealed class SprayTally
{
    private readonly Action? _onComplete, _onAllComplete;
    private int _left;

    public SprayTally(int count, Action? onComplete, Action? onAllComplete)
    {
        (_left, _onComplete, _onAllComplete) = (count, onComplete, onAllComplete);
        if (count <= 0) onAllComplete?.Invoke();
    }

    public void Arrive(int count = 1)
    {
        for (; count > 0; count--)
        {
            _onComplete?.Invoke();
            if (--_left == 0) _onAllComplete?.Invoke();
        }
    }
}
