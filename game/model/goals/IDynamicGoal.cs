namespace Veltrane;

/// <summary>A goal whose target follows from what the player earns when it is offered.</summary>
public interface IDynamicGoal : IGoal
{
    double GenerateDynamicTargetProgression();
}
