using Platform.Ads;

namespace Services.Advertising;

/// <summary>A reward as the ad service reported it, on its way to the bus.</summary>
public sealed record LevelPlayRewardWrapper(AdReward? Reward, string PlacementName, string BackupRewardName, int BackupRewardAmount)
{
    public AdPlacement ToPlacement() => new(PlacementName, Reward?.Name, Reward?.Amount ?? 0);
}
