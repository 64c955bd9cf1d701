namespace Veltrane;

/// <summary>The dispatch list of an event that is delivered as its own type only.</summary>
public static class DispatchAs<T> where T : IEvent
{
    public static readonly Type[] Own = [typeof(T)];
}
