/*
 * Describes a stage as data: what it starts with, its businesses, the goals of each slot, and what
 * ascending takes and gives. A running Stage reads it and keeps progress elsewhere, in
 * StageSavedData. The goal queries all rest on FindGoal, so they agree on which slot a goal
 * belongs to.
 */
namespace Veltrane;

public class StageData : VisualEntityData<StageVisualData>, IStageData, IModifiableData
{
    private string _id = null!;
    private double _startCurrencyAmount;
    [GuidReference(typeof(ICurrencyData))]
    private string? _startCurrencyId;
    private GeneratorStageData[] _generatorStageData = [];
    /// <summary>
    /// The position in this array is the slot's number, by which saved progress is matched too.
    /// Reordering the slots would pair that progress with other goals.
    /// </summary>
    private GoalDataSequence[] _goalDataSequences = [];
    [GuidReference(typeof(ITimedCurrencySetData))]
    private string[] _timedCurrencySets = [];
    /// <summary>
    /// With 0, Stage.CanAscend is true from the start, but the stage doesn't announce it.
    /// </summary>
    private int _numberOfGoalsRequired;
    [GuidReference(typeof(AscensionRewardData))]
    private string _ascensionRewardId = null!;
    private PurchaseReward[] _purchaseRewards = [];

    public StageData()
    {
    }

    /// <summary>
    /// Takes neither card shelves nor purchase rewards, so both stay empty arrays.
    /// </summary>
    public StageData(
        string id, double startCurrencyAmount, string? startCurrencyId, GeneratorStageData[] generatorStageData,
        GoalDataSequence[] goalDataSequences, int numberOfGoalsRequired, string ascensionRewardId)
    {
        _id = id;
        _startCurrencyAmount = startCurrencyAmount;
        _startCurrencyId = startCurrencyId;
        _generatorStageData = generatorStageData;
        _goalDataSequences = goalDataSequences;
        _numberOfGoalsRequired = numberOfGoalsRequired;
        _ascensionRewardId = ascensionRewardId;
    }

    public string id => _id;

    public string modifiableId => _id;

    public bool isContentSpecific => true;

    public double startCurrencyAmount => _startCurrencyAmount;

    public string? startCurrencyId => _startCurrencyId;

    public GeneratorStageData[] generatorStageDatas => _generatorStageData;

    public GoalDataSequence[] goalDataSequences => _goalDataSequences;

    public string[] timedCurrencySets => _timedCurrencySets;

    public int numberOfGoalsRequired => _numberOfGoalsRequired;

    public string ascensionRewardId => _ascensionRewardId;

    public PurchaseReward[] purchaseRewards => _purchaseRewards;

    public StageVisualData? VisualData => GetVisuals();

    public void SetStageVisualData(StageVisualData? visualData) => SetVisuals(visualData);

    public (int slot, int index) FindGoal(string goalId)
    {
        for (int slot = 0; slot < _goalDataSequences.Length; slot++)
        {
            // A slot without goals gives an empty array here, so it is passed over but still
            // counts. With slots [a, b], [] and [c, a], c is found at (2, 0) and a at (0, 0).
            int index = Array.IndexOf(_goalDataSequences[slot].goalIds, goalId);
            if (index >= 0)
                return (slot, index);
        }

        return (-1, -1);
    }

    public string GetGenericGoalID(string goalId)
    {
        (int slot, int index) = FindGoal(goalId);
        if (slot < 0)
            throw new NullReferenceException($"Unable to find goal {goalId} in stage {id}");
        // For a goal at (2, 0) this gives "2/0"; both numbers count from zero.
        return $"{slot}/{index}";
    }

    public bool ContainsGoal(string goalId) => FindGoal(goalId).slot >= 0;
}
