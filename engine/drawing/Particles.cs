using System.Numerics;

namespace Lantern;

/// <summary>
/// Lets many small sprites fly from its node: sparkles, confetti, steam. Distances are in the node's own units,
/// times in seconds, angles in degrees from the right, anticlockwise. Ranges are "least, most".
/// </summary>
public sealed class Particles : WorldGraphic
{
    private Particle[] _alive = [];
    private int _count;
    private uint _chance = 1;
    private float _due, _time;
    private Rect _extent;

    public Sprite? Sprite { get; set; }

    /// <summary>How many are born in a second while it plays.</summary>
    public float EmissionRate { get; set; } = 10;

    public int MaxCount { get; set; } = 100;

    /// <summary>For how long it plays; it stops by itself then unless it loops.</summary>
    public float Duration { get; set; } = 5;
    public bool Loop { get; set; } = true;
    public bool PlayOnEnable { get; set; } = true;

    public Vector2 Lifetime { get; set; } = Vector2.One;
    public Vector2 Speed { get; set; } = new(50, 100);
    public Vector2 Direction { get; set; } = new(0, 360);

    /// <summary>The width that they are born with.</summary>
    public Vector2 Size { get; set; } = new(20, 30);
    public Vector2 Spin { get; set; }
    public Vector2 Gravity { get; set; }

    /// <summary>They are born up to this far from the node, sideways and upwards.</summary>
    public Vector2 Spread { get; set; }

    /// <summary>The size over a particle's life, as a factor.</summary>
    public Curve? SizeOverLife { get; set; }

    /// <summary>Whether new ones are being born.</summary>
    public bool IsPlaying { get; private set; }

    public int Count => _count;

    protected internal override Rect Extent => _extent;

    public void Play()
    {
        IsPlaying = true;
        _time = _due = 0;
    }

    /// <summary>No more are born. Those that fly live on.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Lets so many be born at once.</summary>
    public void Emit(int count)
    {
        if (_alive.Length < MaxCount)
            Array.Resize(ref _alive, MaxCount);
        for (int i = 0; i < count && _count < MaxCount; i++)
            _alive[_count++] = Bear();
        MeasureExtent();
        MarkChanged();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Or copies of one template would all sparkle in the same places.
        _chance = (uint)Object.Id * 0x9E3779B9 | 1;
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        IsPlaying = false;
        _count = 0;
    }

    internal override void OnAnimation()
    {
        float passed = GameTime.Delta;
        if (passed <= 0 || (!IsPlaying && _count == 0))
            return;
        Move(passed);
        if (IsPlaying)
            Emit(TakeDue(passed));
        MeasureExtent();
        MarkChanged();
    }

    protected internal override void Draw(Painter painter)
    {
        if (Sprite == null)
            return;
        float aspect = Sprite.Size.Y / Sprite.Size.X;
        Color color = Color * Tint;
        foreach (ref readonly Particle particle in _alive.AsSpan(0, _count))
        {
            float age = particle.Age / particle.Lifetime, width = particle.Size * SizeAt(age);
            painter.DrawTurned(Sprite, particle.Place, new Vector2(width, width * aspect), particle.Angle, color, Material);
        }
    }

    private float SizeAt(float age) => SizeOverLife?.Evaluate(age) ?? 1;

    private int TakeDue(float passed)
    {
        _time += passed;
        if (!Loop && _time >= Duration)
            IsPlaying = false;
        _due += passed * EmissionRate;
        int due = (int)_due;
        _due -= due;
        return due;
    }

    private void Move(float passed)
    {
        for (int i = 0; i < _count;)
        {
            ref Particle particle = ref _alive[i];
            particle.Age += passed;
            if (particle.Age >= particle.Lifetime)
            {
                particle = _alive[--_count];
                continue;
            }
            particle.Velocity += Gravity * passed;
            particle.Place += particle.Velocity * passed;
            particle.Angle += particle.Spin * passed;
            i++;
        }
    }

    private Particle Bear()
    {
        (float sine, float cosine) = MathF.SinCos(Pick(Direction) * (MathF.PI / 180));
        return new Particle
        {
            Lifetime = MathF.Max(0.01f, Pick(Lifetime)),
            Place = new Vector2(Pick(new Vector2(-Spread.X, Spread.X)), Pick(new Vector2(-Spread.Y, Spread.Y))),
            Velocity = new Vector2(cosine, sine) * Pick(Speed),
            Size = Pick(Size),
            Spin = Pick(Spin),
        };
    }

    /// <summary>A number from a range. Not from the game's own chance: how many sparkles fly must not change what it deals out.</summary>
    private float Pick(Vector2 range)
    {
        _chance ^= _chance << 13;
        _chance ^= _chance >> 17;
        _chance ^= _chance << 5;
        return float.Lerp(range.X, range.Y, (_chance >> 8) / (float)(1 << 24));
    }

    private void MeasureExtent()
    {
        if (_count == 0)
        {
            _extent = default;
            return;
        }
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        float reach = 0;
        foreach (ref readonly Particle particle in _alive.AsSpan(0, _count))
        {
            min = Vector2.Min(min, particle.Place);
            max = Vector2.Max(max, particle.Place);
            reach = MathF.Max(reach, particle.Size * SizeAt(particle.Age / particle.Lifetime));
        }
        _extent = Lantern.Rect.FromEdges(min.X, min.Y, max.X, max.Y).Expand(reach);
    }

    private struct Particle
    {
        public Vector2 Place, Velocity;
        public float Age, Lifetime, Size, Angle, Spin;
    }
}
