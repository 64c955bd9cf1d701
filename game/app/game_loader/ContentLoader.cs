using Services.AssetBundles;
using Veltrane;

namespace Core;

/// <summary>Will take the player into events and back.</summary>
[Unfinished("the switches into events and collections")]
public class ContentLoader : Component, IService
{
    public void Initialize(
        IEventManager eventManager, ScreenManager screenManager, IAssetManager assetManager, IEventCalendar eventCalendar, EntityStats entityStats)
    {
    }

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }
}
