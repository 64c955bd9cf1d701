namespace Veltrane;

/// <summary>The settings of all events by the id of their content.</summary>
public interface IEventContentManager : IService
{
    /// <summary>Throws when no event has that content id.</summary>
    IEventSettings GetEventSettings(string eventContentId);
}
