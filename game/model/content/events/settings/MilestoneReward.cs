namespace Veltrane;

/// <summary>What the game server pays for a milestone.</summary>
public class MilestoneReward
{
    public string milestoneId = null!;
    public string currencyId = null!;
    public double amount;
}
