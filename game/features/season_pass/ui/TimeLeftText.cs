using Core.Utils;

namespace Features.GamePass;

/// <summary>Writes a time that runs out into a label, and only when it would read differently.</summary>
internal sealed class TimeLeftText
{
    private long _shown = -1;

    public void Show(Label label, TimeSpan left)
    {
        long seconds = Math.Max(0, (long)left.TotalSeconds);
        // With days, no seconds are shown.
        if (left.Days >= 1) seconds -= seconds % 60;
        if (seconds == _shown) return;
        _shown = seconds;
        label.Text = TimeConverter.PrettyTime(seconds);
    }

    /// <summary>The label has been used for something else.</summary>
    public void Forget() => _shown = -1;
}
