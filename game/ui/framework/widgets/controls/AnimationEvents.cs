namespace Vuxo.Utils;

/// <summary>Lets animation clips call what designers have wired.</summary>
public class AnimationEvents : Component
{
    [Authored(Optional = true)]
    private EventList[] events = [];

    /// <summary>Called by clips.</summary>
    public void Trigger(int id) => events[id].Called.Invoke();

    public class EventList
    {
        public Signal Called { get; } = new();
    }
}
