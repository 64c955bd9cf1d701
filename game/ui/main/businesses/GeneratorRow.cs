using System.Numerics;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>One business of the town.</summary>
public class GeneratorRow : Component
{
    public IGenerator Generator { get; private set; } = null!;

    public string GeneratorId => Generator.generatorData.id;

    /// <summary>Where the walking helper stands in the room.</summary>
    public Vector3 AutomatedIndicatorPosition => Vector3.Zero;

    public bool AutomatedIndicatorFlip => false;

    public void Initialize(DependencyContainer dependencyContainer, MainScreen mainScreen, IGenerator generator) => Generator = generator;
}
