namespace Core;

public static class GoogleTestLab
{
    /// <summary>Whether the device is one of those that try out programs before a store shows them.</summary>
    public static bool IsInTestLab => App.Device.IsTestLab;
}
