namespace Veltrane;

/// <summary>A record that the designers wrote. It never changes while the game runs, and others refer to it by its id.</summary>
public interface IStaticData
{
    string id { get; }

    /// <summary>Whether the player's progress on it is kept per content (main game, event) rather than shared.</summary>
    bool isContentSpecific { get; }
}
