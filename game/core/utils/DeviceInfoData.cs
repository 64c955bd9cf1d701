namespace Vuxo.Analytics;

/// <summary>What a mail to the support tells about the device.</summary>
public readonly record struct DeviceInfoData(
    string Platform,
    string DeviceType,
    string DeviceModel,
    string DeviceName,
    string OperatingSystem,
    string Language,
    string BatteryStatus,
    string SystemMemory,
    string ProcessorType,
    string ProcessorCount,
    string ProcessorFrequency,
    string GraphicsDevice,
    string GraphicsDeviceName,
    string GraphicsDeviceVersion,
    string GraphicsMemory)
{
    public override string ToString() => string.Join('\n',
        "DEVICE INFO:",
        "PLATFORM: " + Platform,
        "DEVICE TYPE: " + DeviceType,
        "DEVICE MODEL: " + DeviceModel,
        "DEVICE NAME: " + DeviceName,
        "OPERATING SYSTEM: " + OperatingSystem,
        "LANGUAGE: " + Language,
        "BATTERY STATUS: " + BatteryStatus,
        "SYSTEM MEMORY: " + SystemMemory,
        "PROCESSOR TYPE: " + ProcessorType,
        "PROCESSOR COUNT: " + ProcessorCount,
        "PROCESSOR FREQ: " + ProcessorFrequency,
        "GRAPHICS DEVICE: " + GraphicsDevice,
        "GRAPHICS DEVICE NAME: " + GraphicsDeviceName,
        "GRAPHICS DEVICE VERSION: " + GraphicsDeviceVersion,
        "GRAPHICS MEMORY: " + GraphicsMemory);
}
