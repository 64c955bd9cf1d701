namespace UI;

/// <summary>The icons of one sprite, or of any when it has none: those that fly and those that wait to fly again.</summary>
public sealed class SpritePool(Sprite? sprite, float scale, SceneObject parent)
{
    public Sprite? Sprite => sprite;

    public float Scale => scale;

    public SceneObject Parent => parent;

    public Queue<SpriteParticle> Idle { get; } = [];

    public List<SpriteParticle> Active { get; } = [];

    /// <summary>The one that has waited longest, or a new one.</summary>
    public SpriteParticle Take(Template template)
    {
        if (!Idle.TryDequeue(out SpriteParticle? particle))
        {
            particle = new SpriteParticle(template.Create<WorldSprite>(parent.Node, active: false));
            particle.Renderer.Sprite = sprite;
        }
        Active.Add(particle);
        return particle;
    }

    public void Return(SpriteParticle particle)
    {
        particle.Object.SetActive(false);
        Active.Remove(particle);
        Idle.Enqueue(particle);
    }
}
