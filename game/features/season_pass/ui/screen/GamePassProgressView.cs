/*
 * Draws one tier's marker as locked, in progress or complete, and animates the change since it was
 * last drawn. SetProgress must come first, as it supplies the reward that the other methods read.
 * BeginAnimation then either starts CountUp or redraws at once through UpdateProgress. What was
 * last drawn is kept in _previousStatus and currentPoints, and AnimationInProgress holds off other
 * drawing until the count has ended.
 */
using System.Collections;
using Vuxo.Audio;

namespace Features.GamePass;

/// <summary>The marker of one tier between the tracks. It counts up the points that have come since it was last seen.</summary>
public class GamePassProgressView : Component
{
    private const int NeverShown = -1;

    [Authored]
    private Picture _progressBar = null!;
    [Authored]
    private Label _milestoneNumberText = null!;
    [Authored]
    private Label _pointsTallyText = null!;
    [Authored]
    private SceneObject _pointsTally = null!;
    [Authored]
    private SceneObject _BGLocked = null!;
    [Authored]
    private SceneObject _BGInProgress = null!;
    [Authored]
    private SceneObject _BGComplete = null!;
    [Authored]
    private SceneObject _rays = null!;
    [Authored]
    private Animator _animator = null!;
    [Authored(Optional = true)]
    private float _animationStepDuration = 0.03f;
    [Authored(Optional = true)]
    private float _delayAfterCompleteAnim = 3.2f;

    private TrackRewardState _reward = null!;
    private bool _isNext;
    private int _milestoneNumber;
    /// <summary>
    /// The status as last drawn, not as it is now. The next tier is stored as Active whatever its
    /// reward says, and None asks SetProgress for a fresh drawing.
    /// </summary>
    private TrackRewardStatus _previousStatus;
    /// <summary>
    /// Points gained on the whole track when last drawn, not those inside this tier; PointsInside
    /// converts them.
    /// </summary>
    private int currentPoints = NeverShown;

    public bool AnimationInProgress { get; private set; }

    private static int GainedPoints => Running.Pass.Tracks[0].ProgressHandler.GainedPoints;

    private bool IsReached => _reward.Status is TrackRewardStatus.ReadyToClaim or TrackRewardStatus.Claimed;

    /// <summary>Draws at once only the first time; later that is left to the animation.</summary>
    public void SetProgress(ITrackRewardState rewardState, int milestoneNumber, ITrackRewardState? nextReward)
    {
        (_reward, _milestoneNumber, _isNext) = ((TrackRewardState)rewardState, milestoneNumber, rewardState == nextReward);
        // Points only fall when another pass has begun.
        if (GainedPoints < currentPoints) (_previousStatus, currentPoints) = (TrackRewardStatus.None, NeverShown);
        if (_previousStatus == TrackRewardStatus.None) UpdateProgress();
    }

    /// <summary>Draws how things stand, without animation.</summary>
    public void UpdateProgress()
    {
        if (AnimationInProgress) return;
        if (_isNext)
        {
            currentPoints = GainedPoints;
            ShowInProgress(PointsInside(currentPoints));
        }
        else
        {
            ShowAtRest();
        }
        _previousStatus = _isNext ? TrackRewardStatus.Active : _reward.Status;
    }

    /// <summary>With nothing to count, it is over before this returns.</summary>
    public void BeginAnimation()
    {
        if (AnimationInProgress) return;
        // A tier that was locked or in progress when last drawn and is reached now gets its
        // animation, even if it never was the next one.
        bool hasBeenReached = IsReached && _previousStatus is TrackRewardStatus.Locked or TrackRewardStatus.Active;
        if (hasBeenReached || (_isNext && currentPoints != GainedPoints)) StartRoutine(CountUp());
        else UpdateProgress();
    }

    public void DisableAnimator()
    {
        _animator.Enabled = false;
        _rays.SetActive(false);
        AnimationInProgress = false;
    }

    protected override void OnDisabled()
    {
        // The count was cut off before it could record its end, so the next SetProgress draws the
        // true state at once.
        if (AnimationInProgress) _previousStatus = TrackRewardStatus.None;
        AnimationInProgress = false;
    }

    /// <summary>
    /// TotalPointsRequired includes this tier's own share. With 50 required and a total of 150, a
    /// gain of 120 gives 50 + 120 - 150 = 20; a gain of 90 is held at 0 and one of 200 at 50.
    /// </summary>
    private int PointsInside(int gained) => Math.Clamp(_reward.PointsRequired + gained - _reward.TotalPointsRequired, 0, _reward.PointsRequired);

    private IEnumerator CountUp()
    {
        AnimationInProgress = _animator.Enabled = true;
        // A tier that was never shown in progress has no points to start from and counts from 0.
        int first = currentPoints == NeverShown ? 0 : PointsInside(currentPoints), last = PointsInside(GainedPoints);
        // By the clock: many points don't each need a frame, for as long as this lasts the player can't leave.
        for (float begun = GameTime.Now, points = first; points <= last; points = first + (GameTime.Now - begun) / _animationStepDuration)
        {
            ShowInProgress((int)points);
            yield return null;
        }
        // A slow frame can carry the loop past the last value without drawing it, so it is drawn
        // here.
        ShowInProgress(last);
        currentPoints = GainedPoints;
        if (IsReached)
        {
            _rays.SetActive(true);
            _animator.SetTrigger("Complete");
            Sounds.PlaySound("upgrade");
            // AnimationInProgress stays true during this wait, so the celebration isn't drawn
            // over.
            yield return new WaitSeconds(_delayAfterCompleteAnim);
        }
        // Must come before UpdateProgress, which returns at once while AnimationInProgress is
        // true.
        DisableAnimator();
        UpdateProgress();
    }

    private void ShowInProgress(int points)
    {
        ShowOnly(_BGInProgress);
        _pointsTallyText.Text = $"{points}/{_reward.PointsRequired}";
        _progressBar.FillAmount = (float)points / _reward.PointsRequired;
    }

    private void ShowAtRest()
    {
        ShowOnly(IsReached ? _BGComplete : _BGLocked);
        _milestoneNumberText.Text = $"{_milestoneNumber}";
        _progressBar.FillAmount = IsReached ? 1 : 0;
    }

    /// <summary>
    /// Exactly one of the three backgrounds is on, and the tally only goes with the one in
    /// progress. The bar's parent is hidden just for tier 1 once complete.
    /// </summary>
    private void ShowOnly(SceneObject background)
    {
        _BGLocked.SetActive(background == _BGLocked);
        _BGInProgress.SetActive(background == _BGInProgress);
        _BGComplete.SetActive(background == _BGComplete);
        _pointsTally.SetActive(background == _BGInProgress);
        // The first tier's bar comes from nowhere.
        _progressBar.Node.Parent!.Object.SetActive(_milestoneNumber > 1 || background != _BGComplete);
    }
}
