namespace Veltrane;

/// <summary>Something that happened in the model, told to whoever listens.</summary>
public interface IEvent
{
    /// <summary>The event is delivered once for each of these types, in this order.</summary>
    Type[] dispatchAs { get; }
}
