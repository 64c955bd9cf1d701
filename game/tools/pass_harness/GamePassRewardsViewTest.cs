namespace Features.GamePass;

/// <summary>A card for each reward of one track.</summary>
public class GamePassRewardsViewTest : Component
{
    [Authored]
    public Button UnlockTrackButton = null!;

    private readonly List<GamePassRewardCardView> _spawnedRewards = [];

    [Authored]
    private Template _gamePassRewardPrefab = null!;

    [Authored]
    private Node _rewardsParent = null!;

    /// <summary>Without a track it is empty.</summary>
    public void UpdateRewards(ITrackState? track)
    {
        foreach (GamePassRewardCardView card in _spawnedRewards) card.Object.Destroy();
        _spawnedRewards.Clear();
        UnlockTrackButton.Object.SetActive(track?.Status == TrackStatus.Locked);
        UnlockTrackButton.Clicked.Clear();
        if (track is null) return;

        UnlockTrackButton.Clicked.Add(() => Running.Runner.UnlockTrack(track));
        foreach (TrackRewardState reward in track.Rewards.Cast<TrackRewardState>())
        {
            GamePassRewardCardView card = _gamePassRewardPrefab.Create<GamePassRewardCardView>(_rewardsParent);
            card.SetReward(reward, track.Status);
            _spawnedRewards.Add(card);
        }
    }
}
