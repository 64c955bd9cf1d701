using System.Numerics;
using Veltrane;
using Vuxo.Audio;

namespace UI;

/// <summary>Lets icons of a currency fly to a place on the screen, which bumps with each that arrives. Its owner calls it each frame.</summary>
public class CurrencySprayDisplay
{
    private const int MostIcons = 100;

    /// <summary>Where the icons fly to, and what bumps.</summary>
    public SceneObject iconGlowDisplay = null!;

    /// <summary>The least time between two sounds, however many icons arrive.</summary>
    public float minSoundInterval = 0.1f;

    public string collectSound = "";
    public float spriteScale = 0.5f;

    /// <summary>How many icons fly when a change doesn't say.</summary>
    public ParticleCount defaultParticleCount = ParticleCount.RelativeToBalance;

    public bool useGenericPool;

    private float nextAllowedSound;
    private Curve pulseCurve = null!;
    private float pulseEnd;
    private float pulse;
    private SpriteSprayer? spriteSprayer;

    /// <param name="pulseCurve">How much larger than usual the target is, over the seconds of a bump.</param>
    public void Initialize(Curve pulseCurve)
    {
        spriteSprayer = SceneObject.FindAny<SpriteSprayer>();
        this.pulseCurve = pulseCurve;
        pulse = pulseEnd = pulseCurve.Keys[^1].Time;
    }

    /// <param name="location">A place in the world.</param>
    /// <param name="onParticle">Gets the share of the difference that each icon brings.</param>
    /// <param name="onAllComplete">Called when the last icon has arrived, or at once when none flies.</param>
    public void SprayCurrency(
        ICurrency currency, Vector2 location, double difference, ParticleCount particleCount, Action<double>? onParticle = null, Action? onAllComplete = null)
    {
        int count = CalculateParticleCount(currency, difference, particleCount);
        double amount = difference / count;
        if (spriteSprayer.Exists() && currency.GetVisuals()?.IconReward is { } icon)
        {
            spriteSprayer.Spray(icon, location, iconGlowDisplay.Node.Center(), count, spriteScale, useGenericPool, Arrive, onAllComplete);
            return;
        }
        for (int i = 0; i < count; i++) Arrive();
        onAllComplete?.Invoke();

        void Arrive()
        {
            if (!iconGlowDisplay.Exists()) return;
            onParticle?.Invoke(amount);
            Pulse();
            if (GameTime.Now <= nextAllowedSound) return;
            nextAllowedSound = GameTime.Now + minSoundInterval;
            Sounds.PlaySound(collectSound);
        }
    }

    public int CalculateParticleCount(ICurrency currency, double difference, ParticleCount countMethod)
    {
        if (difference <= 5) return (int)MathF.Round((float)difference);
        if (countMethod == ParticleCount.Default) countMethod = defaultParticleCount;
        if (countMethod == ParticleCount.Default)
        {
            Debug.LogException(new InvalidOperationException("The default count method on CurrencySprayDisplay should not be 'Default'"));
            countMethod = ParticleCount.RelativeToBalance;
        }
        return countMethod switch
        {
            ParticleCount.RelativeToBalance => CountByBalance((float)Math.Min(difference / currency.currencySavedData.amount, 1)),
            ParticleCount.SimpleDynamic => Math.Min((int)(difference * 0.5), 50) + 3,
            ParticleCount.Small => 5,
            ParticleCount.Medium => 20,
            ParticleCount.Large => 50,
            _ => throw new ArgumentOutOfRangeException(nameof(countMethod), countMethod, null),
        };
    }

    public void Update()
    {
        if (pulse >= pulseEnd) return;
        pulse += GameTime.Delta;
        iconGlowDisplay.Node.LocalScale = new Vector3(1 + pulseCurve.Evaluate(pulse));
    }

    /// <summary>Begins the bump anew.</summary>
    public void Pulse() => pulse = 0;

    private static int CountByBalance(float share) => Math.Min((int)MathF.Abs(MathF.Round(share * 10 + 3)), MostIcons);
}
