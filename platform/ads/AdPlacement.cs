namespace Platform.Ads;

/// <summary>A place in the game that offers a video, and the reward that the ad service names for it.</summary>
public sealed record AdPlacement(string PlacementName, string? RewardName, int RewardAmount);
