using System.Collections;
using System.Numerics;

namespace UI;

/// <summary>Lets icons fly in a curve through the world, such as coins from where they were earned to the purse.</summary>
public class SpriteSprayer : Component
{
    /// <summary>An icon that has flown for so many seconds ends its flight wherever it is.</summary>
    public const float Timeout = 5;

    /// <summary>Closer than this is there.</summary>
    private const float Reach = 0.05f;

    [Authored]
    private Template _particleTemplate = null!;

    [Authored(Optional = true)]
    private float defaultScale = 1;

    /// <summary>The seconds between two icons of a spray.</summary>
    [Authored(Optional = true)]
    private float particleDelay = 0.05f;

    /// <summary>How far from the spray's origin an icon can appear.</summary>
    [Authored(Optional = true)]
    private float spawnRadius;

    [Authored(Optional = true)]
    private float spawnSpeedMin = 1;

    [Authored(Optional = true)]
    private float spawnSpeedMax = 1;

    // All three over the seconds that an icon has flown.
    [Authored]
    private Curve speedCurve = null!;

    /// <summary>How fast its direction turns towards the target.</summary>
    [Authored]
    private Curve rotationSpeedCurve = null!;

    [Authored]
    private Curve scaleCurve = null!;

    private readonly Dictionary<Sprite, SpritePool> pools = [];
    private SpritePool? genericPool;

    /// <summary>Whether any icon flies, those of the generic pool apart.</summary>
    public bool SprayingActive
    {
        get
        {
            foreach (SpritePool pool in pools.Values)
                if (pool.Active.Count > 0) return true;
            return false;
        }
    }

    private SpritePool GenericPool => genericPool ??= NewPool(null, "Generic");

    /// <summary>
    /// Sends icons from one place of the world to another. Each calls back when it arrives, and the last one also calls
    /// <paramref name="onAllComplete"/>. All these calls come even if the sprayer is switched off before or meanwhile.
    /// </summary>
    public void Spray(Sprite sprite, Vector2 from, Vector2 to, int count, float scale, bool useGenericPool, Action? onComplete = null, Action? onAllComplete = null)
    {
        var tally = new SprayTally(count, onComplete, onAllComplete);
        if (Object.ActiveInTree) StartRoutine(Send(tally, PoolFor(sprite, useGenericPool), sprite, from, to, count, scale));
        else tally.Arrive(count);
    }

    protected override void OnStarted() => _ = GenericPool;

    private SpritePool PoolFor(Sprite sprite, bool useGenericPool)
    {
        if (useGenericPool) return GenericPool;
        if (!pools.TryGetValue(sprite, out SpritePool? pool)) pools[sprite] = pool = NewPool(sprite, sprite.Name);
        return pool;
    }

    private SpritePool NewPool(Sprite? sprite, string name) =>
        new(sprite, defaultScale, new SceneObject("SpriteParticlePool-" + name, Node));

    private IEnumerator Send(SprayTally tally, SpritePool pool, Sprite sprite, Vector2 from, Vector2 to, int count, float scale)
    {
        int sent = 0;
        try
        {
            for (var stretch = new GameStretch(0); sent < count;)
            {
                SpriteParticle particle = pool.Take(_particleTemplate);
                if (pool == genericPool) particle.Renderer.Sprite = sprite;
                particle.Object.SetActive(true);
                sent++;
                StartRoutine(Fly(tally, pool, particle, from, to, scale));
                while (sent < count && stretch.Elapsed < sent * particleDelay) yield return null;
            }
        }
        finally
        {
            tally.Arrive(count - sent);
        }
    }

    private IEnumerator Fly(SprayTally tally, SpritePool pool, SpriteParticle particle, Vector2 from, Vector2 to, float scale)
    {
        try
        {
            Vector2 direction = PointInUnitCircle();
            Vector2 straight = Normalize(to - from);
            if (Vector2.Dot(straight, direction) < -0.4f) direction = straight;
            Vector2 position = from + direction * Chance.Range(0, spawnRadius);
            float speed = Chance.Range(spawnSpeedMin, spawnSpeedMax), age = 0;
            while (true)
            {
                float passed = GameTime.Delta;
                age += passed;
                Vector2 wanted = Normalize(to - position);
                direction = Normalize(MoveTowards(direction, wanted, rotationSpeedCurve.Evaluate(age) * passed));
                position += direction * speedCurve.Evaluate(age) * speed * passed;
                bool hasPassed = Vector2.Dot(Normalize(to - position), wanted) < 0;
                if (hasPassed) break;
                particle.Transform.LocalScale = new Vector3(pool.Scale * scaleCurve.Evaluate(age) * scale);
                particle.Transform.Position = new Vector3(position, 2);
                yield return null;
                if (Vector2.Distance(position, to) < Reach) break;
                if (age <= Timeout) continue;
                Debug.LogWarning($"Sprite spray particle {particle.Renderer.Sprite?.Name} timed out! From {from} to {to}, at {position}");
                break;
            }
        }
        finally
        {
            pool.Return(particle);
            tally.Arrive();
        }
    }

    private static Vector2 PointInUnitCircle()
    {
        (float sine, float cosine) = MathF.SinCos(Chance.Range(0, MathF.Tau));
        return new Vector2(cosine, sine) * MathF.Sqrt(Chance.Range(0f, 1f));
    }

    private static Vector2 MoveTowards(Vector2 from, Vector2 to, float distance)
    {
        Vector2 way = to - from;
        float length = way.Length();
        return length <= distance || length == 0 ? to : from + way / length * distance;
    }

    private static Vector2 Normalize(Vector2 vector)
    {
        float length = vector.Length();
        return length < 1e-5f ? Vector2.Zero : vector / length;
    }
}
