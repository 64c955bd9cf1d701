using Veltrane;

namespace Core.Analytics;

/// <summary>Will pass on to the analytics what happens in the model.</summary>
[Unfinished("the model's events aren't reported")]
public class VeltraneEventsAnalyticsListener
{
    public static VeltraneEventsAnalyticsListener Instance => ProcessState.Of<VeltraneEventsAnalyticsListener>();

    public void Listen(DependencyContainer container)
    {
    }

    public void Unlisten()
    {
    }
}
