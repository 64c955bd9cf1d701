namespace Core.Utils;

/// <summary>Can tell the crash reports how strong the device is. Nothing asks it to.</summary>
public static class DeviceManager
{
    private const int WeakMemoryMegabytes = 999;

    public static bool MeetsMinSpec => App.Device.MemoryMegabytes > WeakMemoryMegabytes;

    public static void Initialize()
    {
        if (!MeetsMinSpec) Debug.SetAttribute("IsPotatoDevice", "true");
        Debug.SetAttribute("DeviceMemory", $"{App.Device.MemoryMegabytes:N0}");
        Debug.SetAttribute("DeviceCPUs", $"{App.Device.ProcessorCount:N0}");
        Debug.SetAttribute("DeviceFreq", $"{App.Device.ProcessorMegahertz:N0}");
    }
}
