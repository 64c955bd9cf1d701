namespace Veltrane;

public sealed class TimerSubscription(uint id, ITimerListener listener, float duration, bool loop, DateTime initialTime)
{
    public uint id { get; } = id;

    public ITimerListener listener { get; } = listener;

    /// <summary>The length of one period in seconds.</summary>
    public float duration { get; } = duration;

    public bool loop { get; } = loop;

    /// <summary>The start of the current period; a loop moves it on.</summary>
    public DateTime initialTime { get; set; } = initialTime;

    /// <summary>The end of the first period. A loop doesn't move it.</summary>
    public DateTime endTime { get; private set; } = TimerUtil.AddSeconds(initialTime, duration);

    /// <summary>For a clock that was set to another time.</summary>
    public void Move(long milliseconds) =>
        (initialTime, endTime) = (initialTime.AddMilliseconds(milliseconds), endTime.AddMilliseconds(milliseconds));
}
