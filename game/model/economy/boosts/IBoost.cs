namespace Veltrane;

/// <summary>A bundle of modifier data that is switched on and off as a whole.</summary>
public interface IBoost
{
    IBoostData boostData { get; }
    BoostSavedData boostSavedData { get; }

    /// <summary>Queues the switch: it is on when the bus has reached it.</summary>
    void Activate();

    /// <inheritdoc cref="Activate"/>
    void Deactivate();
}
