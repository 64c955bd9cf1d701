using UI;

namespace Veltrane;

/// <summary>Will point new players at the most useful next tap. So far it only knows the businesses.</summary>
[Unfinished("it points at nothing")]
public class SmartActionIndicator : Component
{
    public IReadOnlyList<GeneratorRow> GeneratorDisplays { get; private set; } = [];

    public void Initialize(DependencyContainer dependencies, GeneratorRow[] generatorDisplays) => GeneratorDisplays = generatorDisplays;
}
