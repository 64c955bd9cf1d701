using Veltrane;

namespace Services.Advertising;

/// <summary>Knows where videos could be offered. There is no service yet that has any.</summary>
[Unfinished("no video is loaded or shown")]
public class AdvertisingManager(IEventManager eventManager, IEngineEventListener engineEventListener) : IAdvertisingManager, IService
{
    protected readonly IEventManager _eventManager = eventManager;
    protected readonly IEngineEventListener _engineEventListener = engineEventListener;
    private readonly Dictionary<string, IAdvertisingPlacement> _placements = [];

    public bool IsInitialized => false;

    public bool IsRewardedVideoAvailable(bool urgentCheck) => false;

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }

    public void Initialize(string appKey, string userId) => Debug.LogWarning("There is no advertising service");

    public void RegisterPlacements(IAdvertisingPlacement[] placements)
    {
        foreach (IAdvertisingPlacement placement in placements)
            _placements[placement.advertisingPlacementData.id] = placement;
    }
}
