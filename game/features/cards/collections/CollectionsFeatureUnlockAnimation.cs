/*
 * Plays the unveiling as routines: ShowAnimation starts PlaceAll, which starts Place for each plot
 * and waits either for it to end or, with many plots, only for a short fixed time. Input is
 * blocked while the plots are walked through. A modal follows if all rewards are there or a new
 * tier begins. Initialize must come first, as it supplies the map, the screen manager and the
 * stage display.
 */
using System.Collections;
using Core;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>Walks to each new prize and unveils it, and celebrates a tier that they fill.</summary>
public class CollectionsFeatureUnlockAnimation : Component
{
    [Authored]
    private SceneObject inputBlocker = null!;

    [Authored]
    private AnchorHandler _anchorHandler = null!;

    [Authored]
    private float unlockAnimationTime;

    [Authored(Optional = true)]
    private float newTierWaitTime = 1.6f, fastAnimationTime = 0.2f;

    /// <summary>So many new prizes don't wait for each other.</summary>
    [Authored]
    private int fastAnimationMinRewards;

    private bool _fastAnimation;
    private CollectionsMap _collectionsMap = null!;
    private ScreenManager _screenManager = null!;
    private CollectionsStageDisplay _collectionsStageDisplay = null!;

    public void Initialize(CollectionsMap collectionsMap, DependencyContainer dependencyContainer, CollectionsStageDisplay collectionsStageDisplay)
    {
        _collectionsMap = collectionsMap;
        _screenManager = dependencyContainer.Resolve<ScreenManager>();
        _collectionsStageDisplay = collectionsStageDisplay;
    }

    public void ShowAnimation() => StartRoutine(PlaceAll(_collectionsMap.RewardPlotsToAnimate));

    private IEnumerator PlaceAll(IReadOnlyList<RewardPlot> plots)
    {
        // Set before the first Place starts, since that reads it too. If the minimum were 5, four
        // plots would be placed one by one and five would overlap.
        _fastAnimation = plots.Count >= fastAnimationMinRewards;
        inputBlocker.SetActive(true);
        try
        {
            foreach (RewardPlot plot in plots)
            {
                Routine? placing = StartRoutine(Place(plot));
                yield return _fastAnimation ? new WaitSeconds(fastAnimationTime) : placing;
            }
        }
        finally
        {
            // In a finally block, so that the player gets the input back even if a step of the
            // loop throws.
            inputBlocker.SetActive(false);
        }

        // No progress in the current tier means that the one before has just been filled. With
        // rewards still missing and some progress, there is nothing to celebrate.
        if (!_collectionsMap.HasAllRewards && _collectionsMap.GetCurrentTierProgress().Progress > 0) yield break;
        yield return new WaitSeconds(newTierWaitTime);
        if (_collectionsMap.HasAllRewards) _screenManager.ShowModal<CollectionsProgressModal>(forceToTopOfQueue: false)?.Initialize(_collectionsMap);
        else _screenManager.ShowModal<CollectionsNewTierModal>(forceToTopOfQueue: false)?.Initialize(_collectionsMap);
        _collectionsStageDisplay.SetCurrentProgress();
    }

    private IEnumerator Place(RewardPlot plot)
    {
        bool arrived = false;
        _anchorHandler.GoToAnchor(plot.Anchor, () => arrived = true);
        // In the fast case the next plot may redirect the view before it arrives, so the plot is
        // unveiled without waiting for that.
        if (!_fastAnimation) yield return new WaitUntil(() => arrived);
        _collectionsStageDisplay.IncrementProgress();
        plot.PlayAnimation();
        yield return new WaitSeconds(unlockAnimationTime);
    }
}
