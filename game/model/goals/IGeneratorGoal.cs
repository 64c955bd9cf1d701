namespace Veltrane;

/// <summary>A goal about businesses.</summary>
public interface IGeneratorGoal : IGoal
{
    /// <summary>Binds the goal to the businesses of the stage, before it is activated.</summary>
    void SetGenerators(IGenerator[] generators);

    /// <summary>The business that the goal points at, if it is one.</summary>
    IGenerator? GetGenerator();
}
