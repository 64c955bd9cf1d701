namespace Veltrane;

/// <summary>A model service that the game loads at each start and cleans up at each restart.</summary>
public interface IService
{
    /// <summary>Makes the service ready; <paramref name="callback"/>, when given, then receives it.</summary>
    void Load(Action<IService>? callback = null);

    void Cleanup();
}
