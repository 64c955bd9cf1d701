namespace Veltrane;

/// <summary>The goals of one slot, in the order in which it offers them.</summary>
public struct GoalDataSequence(string[] goalIds)
{
    [GuidReference(typeof(IGoalData))]
    private string[]? _goalIds = goalIds;

    public readonly string[] goalIds => _goalIds ?? [];
}
