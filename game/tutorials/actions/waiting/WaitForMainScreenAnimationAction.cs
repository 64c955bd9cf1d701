/*
 * Polls the screen manager and the main screen, and completes when both are ready.
 */
using System.Collections;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Waits until the town is in view and has shown what an upgrade did.</summary>
public class WaitForMainScreenAnimationAction : BasePlotPointAction
{
    public override string name => "Main Screen Clear Indicator Action";

    protected override IEnumerator Steps()
    {
        // The pattern also fails on a null MainScreen or UpgradeAnimation, so the wait goes on
        // until they exist, with no null check of their own.
        yield return WhileProcessingUntil(() => _screenManager.Initialized && MainScreen is { IsActive: true, UpgradeAnimation.CurrentlyAnimating: false });
        Complete(dispatch: true);
    }
}

public class WaitForMainScreenAnimationActionData : GameActionData<WaitForMainScreenAnimationAction>;

public class WaitForMainScreenAnimationActionDataAsset : PlotPointActionDataAsset<WaitForMainScreenAnimationActionData>;
