namespace Server;

/// <summary>An analytics event on its way to the game server.</summary>
public class VuxolyticEvent(string eventName, OrderedDictionary<string, object?> parameters)
{
    public string EventName = eventName;
    public OrderedDictionary<string, object?> Parameters = parameters;

    /// <summary>The seconds since the program started; from its first upload on, those since that upload.</summary>
    public float LocalRelativeTime = GameTime.RealNow;
    public bool RelativeTimeAdjusted;
}
