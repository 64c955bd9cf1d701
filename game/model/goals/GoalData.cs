/*
 * Carries the designers' settings for a goal, from which CreateGoal makes the goal itself.
 * GoalData keeps what goals share; AmountGoalData stores its amount as a double and CountGoalData
 * as an int, and both hand it out as a double. Constructors that are given an amount check it with
 * Positive, the parameterless ones check nothing. The crate's visuals arrive later, when
 * GoalDataAsset.Load sets them.
 */
using System.Numerics;

namespace Veltrane;

/// <summary>What the designers say about every goal. A type adds its own members, and makes its goal.</summary>
public abstract class GoalData : IGoalData
{
    protected string _id = "";

    /// <summary>The currency that the goal is about, for the types that are about one.</summary>
    [GuidReference(typeof(ICurrencyData))]
    protected string _currencyId = "";
    [GuidReference(typeof(IRewardData))]
    protected string _rewardId = null!;
    protected float[] _difficultyIncrement = [];

    protected GoalData() { }

    protected GoalData(string id, string rewardId)
    {
        _id = id;
        _rewardId = rewardId;
    }

    /// <summary>
    /// The copy shares the array of increments with the other one. The crate's visuals are not
    /// copied and stay null until set.
    /// </summary>
    protected GoalData(GoalData other) : this(other._id, other._rewardId)
    {
        _currencyId = other._currencyId;
        _difficultyIncrement = other._difficultyIncrement;
    }

    public string id => _id;

    public virtual bool isContentSpecific => false;

    public string rewardId => _rewardId;

    public abstract double amount { get; }

    public virtual string currencyId => _currencyId;

    public float[] difficultyIncrement => _difficultyIncrement;

    public CoolerVisualData? CoolerVisualData { get; private set; }

    public void SetCoolerVisualData(CoolerVisualData? visualData) => CoolerVisualData = visualData;

    public abstract IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager);

    /// <summary>
    /// Zero and negative values throw, and so does NaN, which is not greater than zero. The base
    /// constructor has run by then, so the exception gets a goal that already has its id.
    /// </summary>
    protected T Positive<T>(T value) where T : INumber<T> =>
        value > T.Zero ? value : throw new InvalidGoalDataException(this, "the amount must be greater than 0");
}

/// <summary>A goal that measures, such as cash.</summary>
public abstract class AmountGoalData : GoalData
{
    protected double _amount;

    /// <summary>
    /// Leaves the amount at 0 without an error, and serves the new() that GoalDataAsset demands of
    /// its data.
    /// </summary>
    protected AmountGoalData() { }

    protected AmountGoalData(string id, string rewardId, double amount) : base(id, rewardId) => _amount = Positive(amount);

    protected AmountGoalData(AmountGoalData other) : base(other) => _amount = Positive(other._amount);

    public override double amount => _amount;
}

/// <summary>A goal that counts.</summary>
public abstract class CountGoalData : GoalData
{
    protected int _amount;

    protected CountGoalData() { }

    protected CountGoalData(string id, string rewardId, int amount) : base(id, rewardId) => _amount = Positive(amount);

    /// <summary>
    /// Checks again, so copying a goal whose amount was never set throws.
    /// </summary>
    protected CountGoalData(CountGoalData other) : base(other) => _amount = Positive(other._amount);

    public override double amount => _amount;
}
