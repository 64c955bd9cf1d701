namespace Veltrane;

/// <summary>The progress of one goal slot: every goal counts into its slot's record. Times are in seconds since 1970.</summary>
public class GoalSequenceSavedData
{
    /// <summary>Names the goal on offer together with the slot and its turn in it, so that a goal offered again starts at 0.</summary>
    public string? GoalId;
    public int SlotIndex;

    /// <summary>How many goals of this slot have been claimed.</summary>
    public int GoalIndex;

    /// <summary>Which ones those were. Empty in saves of older versions, until their stage is built.</summary>
    public List<string> ClaimedGoals = [];
    public double Progression;

    /// <summary>The target of the goal on offer; 0 until it has been created.</summary>
    public double DynamicTargetProgression;
    public bool LoggedEarnEvent;
    public double OfferTime;
    public double EarnTime;

    /// <summary>What waits to be claimed, when the goal on offer has been reached and pays a plain currency.</summary>
    public CurrencyAmount? Unclaimed;

    public GoalSequenceSavedData()
    {
    }

    public GoalSequenceSavedData(int slotIndex) => SlotIndex = slotIndex;

    /// <summary>From 0 to 1; not a number while there is neither progress nor a target.</summary>
    public float NormalizedDynamicProgression => Math.Clamp((float)Progression / (float)DynamicTargetProgression, 0f, 1f);

    public bool CanClaim => Progression >= DynamicTargetProgression;

    /// <summary>Puts a goal on offer. The same goal again, as after a restart, keeps its progress.</summary>
    public void SetGoal(IGoal goal)
    {
        if (!string.IsNullOrEmpty(GoalId) && !Offers(goal.goalData)) Reset();
        GoalId = KeyOf(goal.goalData);
    }

    /// <summary>Whether this goal was put on offer last, and hasn't been claimed.</summary>
    public bool Offers(IGoalData goal) => GoalId == KeyOf(goal);

    public void Reset()
    {
        Progression = 0;
        DynamicTargetProgression = 0;
        LoggedEarnEvent = false;
        OfferTime = 0;
        EarnTime = 0;
        Unclaimed = null;
    }

    public void Progress(double value) => SetProgression(Progression + value);

    public void SetProgression(double value) => Progression = Math.Min(DynamicTargetProgression, value);

    public void SetTargetProgression(double target)
    {
        DynamicTargetProgression = target;
        Progression = Math.Min(target, Progression);
    }

    public void Claim()
    {
        Reset();
        GoalIndex++;
    }

    public void Ascend()
    {
        GoalIndex = 0;
        ClaimedGoals.Clear();
        Progression = 0;
        DynamicTargetProgression = 0;
    }

    public void MarkOffered() => OfferTime = TimerUtil.Now;

    public void MarkEarned()
    {
        LoggedEarnEvent = true;
        EarnTime = TimerUtil.Now;
    }

    private string KeyOf(IGoalData goal) => $"{goal.id}_{SlotIndex}_{GoalIndex}";
}
