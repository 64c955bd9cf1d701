namespace Features.GamePass;

/// <summary>A reward of a track: green when the game has something to pay for it, otherwise red.</summary>
public class GamePassRewardCardView : Component
{
    [Authored]
    public Picture Background = null!, Lock = null!;

    [Authored]
    public Button ClaimButton = null!;

    [Authored]
    public Label Name = null!, Points = null!, Status = null!;

    public void SetReward(TrackRewardState reward, TrackStatus trackStatus)
    {
        ClaimButton.Clicked.Clear();
        ClaimButton.Clicked.Add(() => Running.Runner.ClaimReward(reward));
        ClaimButton.Object.SetActive(trackStatus == TrackStatus.Active && reward.Status == TrackRewardStatus.ReadyToClaim);
        Lock.Object.SetActive(trackStatus == TrackStatus.Locked);
        (Name.Text, Points.Text, Status.Text) = (reward.RewardId, $"Points: {reward.TotalPointsRequired}", $"{reward.Status}");
        Background.Color = reward.RewardObject is null ? new Color(1, 0, 0) : new Color(0, 1, 0);
    }
}
