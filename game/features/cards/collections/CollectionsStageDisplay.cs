using Core;
using UI.Modals;

namespace UI;

/// <summary>The board above the collections: how many prizes stand there, and how many are missing to the next tier.</summary>
public class CollectionsStageDisplay : Component
{
    private static readonly int UpdateTrigger = Animator.Id("Update");

    [Authored]
    private Label _rewardsValueText = null!, _thisTierText = null!, _nextTierText = null!;

    [Authored]
    private Animator _rewardsValueAnimator = null!;

    [Authored]
    private SceneObject _progressContainer = null!, _completeContainer = null!;

    /// <summary>One for each plot of the largest tier. Each is hidden by its parent.</summary>
    [Authored]
    private List<Toggle> _tierTrack = [];

    [Authored]
    private Button _progressButton = null!;

    private CollectionsMap _collectionsMap = null!;
    private int _tierProgress, _placedRewards, _oldTierIndex;

    public void Initialize(CollectionsMap collectionsMap, ScreenManager screenManager)
    {
        _collectionsMap = collectionsMap;
        _progressButton.Clicked.Add(() => screenManager.ShowModal<CollectionsProgressModal>(forceToTopOfQueue: false)?.Initialize(collectionsMap));
        if (collectionsMap.HasRewardsToAnimate) SetOldProgress();
        else SetCurrentProgress();
    }

    public void SetCurrentProgress()
    {
        ShowComplete(_collectionsMap.HasAllRewards);
        ShowProgress(_collectionsMap.RewardCurrenciesOwnedCount);
    }

    /// <summary>Leaves out the prizes that are still to be unveiled.</summary>
    public void SetOldProgress() => ShowProgress(_collectionsMap.RewardCurrenciesOwnedCount - _collectionsMap.RewardPlotsToAnimate.Count);

    /// <summary>Counts one more prize. A full tier stays on the board until the next one gets its first.</summary>
    public void IncrementProgress()
    {
        _rewardsValueAnimator.SetTrigger(UpdateTrigger);
        ShowCount(_placedRewards + 1);
        if (_placedRewards >= _collectionsMap.AllRewardCurrenciesCount) ShowComplete(true);
        else if (_tierProgress < _collectionsMap.TierAt(_oldTierIndex).Capacity) ShowTier(_oldTierIndex, _tierProgress + 1);
        else ShowTier(_oldTierIndex + 1, 1);
    }

    public void SetTierProgress((int Progress, int Capacity) tierProgress)
    {
        _tierProgress = tierProgress.Progress;
        foreach ((int index, Toggle step) in _tierTrack.Index())
        {
            step.Node.Parent!.Object.SetActive(index < tierProgress.Capacity);
            step.IsOn = index < tierProgress.Progress;
        }
    }

    private void ShowProgress(int placed)
    {
        ShowCount(placed);
        (int index, int within) = _collectionsMap.GetTierIndex(placed);
        ShowTier(index, within);
    }

    private void ShowCount(int placed)
    {
        _placedRewards = placed;
        _rewardsValueText.Text = $"{placed}/{_collectionsMap.AllRewardCurrenciesCount}";
    }

    private void ShowTier(int index, int within)
    {
        _oldTierIndex = index;
        _thisTierText.Text = (index + 1).ToString();
        _nextTierText.Text = (index + 2).ToString();
        _nextTierText.Node.Parent!.Object.SetActive(!_collectionsMap.IsLastTier(index));
        SetTierProgress((within, _collectionsMap.TierAt(index).Capacity));
    }

    private void ShowComplete(bool complete)
    {
        _progressContainer.SetActive(!complete);
        _completeContainer.SetActive(complete);
    }
}
