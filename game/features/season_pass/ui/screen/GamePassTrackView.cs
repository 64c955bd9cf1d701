/*
 * Fills one track with reward views. UpdateRewards creates a view for each index that has none,
 * reuses the others and passes each its reward along with the track's status. The lookups by index
 * read the same pool, so they work only after UpdateRewards has run, and throw for an index that
 * has no view.
 */
using Core;
using Veltrane;

namespace Features.GamePass;

/// <summary>The rewards of one track, one below the other.</summary>
public class GamePassTrackView : Component
{
    [Authored]
    private Template _gamePassRewardTemplate = null!;
    [Authored]
    private Node _rewardsParent = null!;

    /// <summary>Seen while the track is locked.</summary>
    [Authored]
    public Button? UnlockTrackButton;

    private readonly List<GamePassRewardView> _rewardsPool = [];
    private DependencyContainer _dependencyContainer = null!;

    public Button FirstRewardClaimButton => _rewardsPool[0].ClaimButton;

    public SceneObject GetRewardView(int index) => _rewardsPool[index].Object;

    public string GetRewardName(int index) => _rewardsPool[index].RewardName;

    public void UpdateRewards(ITrackState trackState, DependencyContainer container)
    {
        _dependencyContainer = container;
        // The button is optional, and a track without one skips this. In an event it can be seen
        // but not pressed.
        if (UnlockTrackButton is { } unlock)
        {
            unlock.Object.SetActive(trackState.Status == TrackStatus.Locked);
            unlock.Interactable = !container.Resolve<EntityStats>().IsInEvent;
        }
        foreach ((int index, ITrackRewardState reward) in trackState.Rewards.Index())
        {
            // Reused views keep their place and their button listeners.
            if (index == _rewardsPool.Count) _rewardsPool.Add(_gamePassRewardTemplate.Create<GamePassRewardView>(_rewardsParent));
            _rewardsPool[index].SetReward(reward, trackState.Status, container);
        }
    }

    // Once, and never cleared: the introduction listens to the same button.
    protected override void OnCreated() => UnlockTrackButton?.Clicked.Add(
        () => _dependencyContainer.Resolve<ScreenManager>().ShowModal<PremiumTrackModal>(forceToTopOfQueue: false));
}
