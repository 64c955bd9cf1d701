using Veltrane;

namespace UI;

/// <summary>The map's way to offers of other companies. It stays hidden until there are any.</summary>
[Unfinished("it stays hidden")]
public class OfferWallMap : Component
{
    public void Initialize(DependencyContainer container) => Object.SetActive(false);
}
