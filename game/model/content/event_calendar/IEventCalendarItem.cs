namespace Veltrane;

/// <summary>The timed event that the game server has scheduled.</summary>
public interface IEventCalendarItem
{
    string Id { get; }

    EventCalendarItemState State { get; }

    bool ComingSoon { get; }

    bool Running { get; }

    bool Ended { get; }

    bool Paused { get; }

    bool Cancelled { get; }

    bool Claimed { get; }

    bool Hidden { get; }

    float SecondsUntilEnd { get; }

    float SecondsUntilStart { get; }

    /// <summary>In whole epoch seconds.</summary>
    long StartTimestamp { get; }

    long StartTimestampInMilliseconds { get; }

    long EndTimestamp { get; }

    long EndTimestampInMilliseconds { get; }

    EventContentInfo ContentInfo { get; }
}
