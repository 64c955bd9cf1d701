using Quarn.Framework;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Met at a claim once so many of the stage's goals are done, claimed or not unless the record says otherwise.</summary>
public class NumGoalsClaimedActivationCondition(string staticDataId)
    : BasePlotPointActivationConditionAdapter<NumGoalsClaimedActivationConditionData, GoalClaimedEvent>(staticDataId)
{
    public override bool WaitForClearMainScreenToActivate => _plotPointActivationConditionData.waitsForTown;

    public override void Subscribe()
    {
        base.Subscribe();
        if (_plotPointActivationConditionData.looksAtStart) _actionService.Subscribe<PlotPointsLoadedAction>(OnPlotPointsLoaded, ListenerPriority.MEDIUM);
    }

    public override void Unsubscribe()
    {
        base.Unsubscribe();
        _actionService.Unsubscribe<PlotPointsLoadedAction>(OnPlotPointsLoaded);
    }

    protected override bool IsMetBy(GoalClaimedEvent claimed)
    {
        StageSavedData stage = claimed.stage.stageSavedData;
        int done = _plotPointActivationConditionData.onlyClaimed ? stage.GetNumberOfClaimedGoals() : stage.GetNumberOfCompletedGoals();
        return done >= _plotPointActivationConditionData.count;
    }

    private void OnPlotPointsLoaded(PlotPointsLoadedAction loaded)
    {
        if (PlayerSaveState.Instance.CurrentSave.CurrentStage?.GetNumberOfClaimedGoals() >= _plotPointActivationConditionData.count) FireConditionMet();
    }
}

public class NumGoalsClaimedActivationConditionData : BasePlotPointActivationConditionData
{
    private int _count;
    private bool _waitsForTown;
    private bool _looksAtStart;
    private bool _onlyClaimed;

    public int count => _count;

    /// <summary>Whether its sequences let the goal's crate and other dialogs go first.</summary>
    public bool waitsForTown => _waitsForTown;

    /// <summary>Whether its sequences also come when the stage is loaded with that many claimed: the player may have quit before they began.</summary>
    public bool looksAtStart => _looksAtStart;

    /// <summary>Whether goals that are reached and wait for their claim don't count yet.</summary>
    public bool onlyClaimed => _onlyClaimed;

    public override IPlotPointActivationCondition CreateCondition() => new NumGoalsClaimedActivationCondition(id);
}

public class NumGoalsClaimedActivationConditionDataAsset : PlotPointActivationConditionDataAsset<NumGoalsClaimedActivationConditionData>;
