namespace Features.GamePass;

/// <summary>A row of the sheet of rewards. A tier has two: a free one and a premium one.</summary>
public class RewardsExportObj
{
    public int tiers;
    public string rewardType = "", cardType = "", rewardID = "";
    public int amount, PointsRequired, TotalPointsReq;
    public bool isPremium;
}
