using Services.AssetBundles;
using Services.Images;
using Veltrane;

namespace Core;

/// <summary>Will fetch how an event looks before it is played.</summary>
[Unfinished("no preview is loaded")]
public class EventPreviewDataLoader(
    IEventManager eventManager, IEventCalendar eventCalendar, IAssetManager assetManager, IImageDownloader imageDownloader) : IService
{
    protected readonly IEventManager _eventManager = eventManager;
    protected readonly IEventCalendar _eventCalendar = eventCalendar;
    protected readonly IAssetManager _assetManager = assetManager;
    protected readonly IImageDownloader _imageDownloader = imageDownloader;

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }
}
