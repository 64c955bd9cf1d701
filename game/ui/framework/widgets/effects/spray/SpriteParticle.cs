namespace UI;

/// <summary>One icon of a spray.</summary>
public sealed class SpriteParticle(WorldSprite renderer)
{
    public WorldSprite Renderer => renderer;

    public Node Transform => renderer.Node;

    public SceneObject Object => renderer.Object;
}
