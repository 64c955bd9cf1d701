/*
 * Turns the device profile of the running app into named texts, which EmailSupport puts at the end
 * of a support mail.
 */
namespace Vuxo.Analytics;

public static class DeviceInfo
{
    public static DeviceInfoData GetDeviceInfo()
    {
        DeviceProfile device = App.Device;
        // Numbers become text without units, except the battery, whose level is multiplied by 100:
        // a level of 0.5 gives the status followed by "(50%)".
        return new DeviceInfoData(
            Platform: device.Platform,
            DeviceType: device.Type,
            DeviceModel: device.Model,
            DeviceName: device.Name,
            OperatingSystem: device.OperatingSystem,
            Language: device.Language,
            BatteryStatus: $"{device.BatteryStatus}({device.BatteryLevel * 100}%)",
            SystemMemory: $"{device.MemoryMegabytes}",
            ProcessorType: device.Processor,
            ProcessorCount: $"{device.ProcessorCount}",
            ProcessorFrequency: $"{device.ProcessorMegahertz}",
            GraphicsDevice: $"{device.GraphicsVendor}:{device.GraphicsInterface}",
            GraphicsDeviceName: device.GraphicsName,
            GraphicsDeviceVersion: device.GraphicsVersion,
            GraphicsMemory: $"{device.GraphicsMegabytes}");
    }
}
