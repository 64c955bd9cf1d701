namespace Features.GamePass;

public class RewardsData
{
    public List<TierReward> Tiers { get; set; } = [];
}

public class TierReward
{
    public int Tier { get; set; }

    public RewardData FreeReward { get; set; } = null!;

    public RewardData PaidReward { get; set; } = null!;

    /// <summary>The points of this tier alone; never 0.</summary>
    public int PointsRequired { get; set; }

    /// <summary>The points from the start of the pass at which the tier is reached.</summary>
    public int TotalPointsRequired { get; set; }
}

public class RewardData
{
    public string? RewardType { get; set; }

    public string? CardType { get; set; }

    /// <summary>The id of the currency that is granted.</summary>
    public string Reward { get; set; } = "";

    public int Amount { get; set; }

    public bool IsPremium { get; set; }
}
