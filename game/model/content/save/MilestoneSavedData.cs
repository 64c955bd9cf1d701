namespace Veltrane;

public class MilestoneSavedData
{
    /// <summary>Earned towards the target, which it may pass.</summary>
    public double progress;

    /// <summary>What the automated businesses earned a second at completion.</summary>
    public double cashPerSecond;

    /// <summary>In seconds since 1970.</summary>
    public double completedTime;
    public bool completed;

    public void Progress(double amount) => progress += amount;
}
