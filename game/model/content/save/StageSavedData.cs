namespace Veltrane;

/// <summary>The stage being played. Times are in seconds since 1970.</summary>
public class StageSavedData
{
    public string? stageID;
    public bool hasStarted;
    public bool hasEnded;

    /// <summary>One record for each goal slot, at the slot's index.</summary>
    public List<GoalSequenceSavedData?> goalSequenceSavedData = [];
    public double StageStartTime;

    /// <summary>When the claimed goals first reached the required number.</summary>
    public double AscensionReadyTime;

    /// <summary>Per currency, all that was gained while this stage was running.</summary>
    public Dictionary<string, double> CurrenciesEarned = [];

    /// <summary>What was earned in absences whose report the player hasn't answered, and how long they were, in milliseconds.</summary>
    public double UntoldEarnings;
    public long UntoldTimeAway;

    public Dictionary<string, PlotPointSequenceCollectionSavedData> plotPointSequenceCollectionSaveData = [];

    public void BeginStage()
    {
        hasStarted = true;
        hasEnded = false;
        StageStartTime = TimerUtil.Now;
    }

    public void AddCurrencyEarned(string currencyId, double amount) =>
        CurrenciesEarned[currencyId] = CurrenciesEarned.GetValueOrDefault(currencyId) + amount;

    public void Ascend()
    {
        hasEnded = true;
        foreach (var slot in Slots) slot.Ascend();
    }

    public int GetNumberOfClaimedGoals() => Slots.Sum(slot => slot.GoalIndex);

    /// <summary>The claimed ones and those that could be. A slot whose goals are all claimed counts as one more.</summary>
    public int GetNumberOfCompletedGoals() => GetNumberOfClaimedGoals() + Slots.Count(slot => slot.CanClaim);

    /// <summary>What the goals that were reached would still pay in that currency.</summary>
    public double GetUnclaimed(string currencyId) =>
        Slots.Sum(slot => slot.Unclaimed is { } worth && worth.currencyId == currencyId ? worth.currencyAmount : 0);

    public void MarkAscensionReady() => AscensionReadyTime = TimerUtil.Now;

    public PlotPointSequenceCollectionSavedData GetPlotPointSequenceSaveData(string sequenceId)
    {
        if (!plotPointSequenceCollectionSaveData.TryGetValue(sequenceId, out var saved))
            plotPointSequenceCollectionSaveData[sequenceId] = saved = new PlotPointSequenceCollectionSavedData(sequenceId);
        return saved;
    }

    public void DeletePlotPointSequenceSavedData(string sequenceId) => plotPointSequenceCollectionSaveData.Remove(sequenceId);

    // A slot that was never offered leaves a gap in the list.
    private IEnumerable<GoalSequenceSavedData> Slots => goalSequenceSavedData.OfType<GoalSequenceSavedData>();
}
