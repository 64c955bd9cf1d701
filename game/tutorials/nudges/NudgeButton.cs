using Veltrane;

namespace Features.NudgeFeature;

/// <summary>Offers a hint to players who are stuck on a goal. It stays hidden until there are hints.</summary>
[Unfinished("it stays hidden")]
public class NudgeButton : Component
{
    public void Initialize(DependencyContainer container) => Object.SetActive(false);
}
