using Veltrane;

/// <summary>The battle that ends a stage. There is no template of it yet.</summary>
public class BossBattleController : Component
{
    public DependencyContainer? Services { get; private set; }

    public void Initialize(DependencyContainer container) => Services = container;
}
