/*
 * Hands the goal button of the display at index 0 to the indicator base. FindButton dereferences
 * MainScreen unchecked, so it relies on IsReady.
 */
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at the first goal of the strip, which must be done.</summary>
public class CollectGoalActionIndicatorAction : ActionIndicatorAction<CollectGoalActionIndicatorActionData>
{
    public override string name => "Collect Goal Action";

    /// <summary>
    /// Replaces the base condition instead of adding to it.
    /// </summary>
    protected override bool IsReady => MainScreen is { IsActive: true };

    protected override Button? FindButton() => MainScreen!.StagePanel.GetGoalDisplay(0)?.GoalButton;

    /// <summary>
    /// A missing display gets its own message, so UnlessShown receives no null.
    /// </summary>
    protected override string? Check(Button? button) => button is null
        ? "CollectGoalActionIndicatorAction goal display null"
        : UnlessShown(button, "CollectGoalActionIndicatorAction goal button is disabled");
}

public class CollectGoalActionIndicatorActionData : IndicatorData<CollectGoalActionIndicatorAction>;

public class CollectGoalActionIndicatorActionDataAsset : PlotPointActionDataAsset<CollectGoalActionIndicatorActionData>;
