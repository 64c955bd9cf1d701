using Veltrane;

namespace UI;

/// <summary>The map's way to the news. It stays hidden until there are any.</summary>
[Unfinished("it stays hidden")]
public class NewsFeatureMap : Component
{
    public void Initialize(DependencyContainer container) => Object.SetActive(false);
}
