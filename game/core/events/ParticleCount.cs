namespace UI;

/// <summary>How many particles the currency spray shows.</summary>
public enum ParticleCount
{
    Default,
    RelativeToBalance,
    SimpleDynamic,
    Small,
    Medium,
    Large,
}
