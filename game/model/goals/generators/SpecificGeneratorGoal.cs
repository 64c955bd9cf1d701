using Localization;

namespace Veltrane;

/// <summary>The base of the goals about one business; one that doesn't exist leaves all businesses to count.</summary>
public abstract class SpecificGeneratorGoal<TData>(
    TData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager,
    GoalExtendedData goalExtendedData)
    : Goal<TData>(goalData, goalSequenceSavedData, difficultyManager, eventManager, goalExtendedData), IGeneratorGoal
    where TData : SpecificGeneratorGoalData
{
    protected IGenerator? _generator;

    public IGenerator? generator => _generator;

    protected virtual string MissingReport => $"no Generator with id {_goalData.generatorId} in provided Generator array";

    public void SetGenerators(IGenerator[] generators)
    {
        _generator = Array.Find(generators, generator => generator.generatorData.id == _goalData.generatorId);
        if (_generator is null) Report(MissingReport);
    }

    public IGenerator? GetGenerator() => _generator;

    public override void Deactivate()
    {
        base.Deactivate();
        _generator = null;
    }

    /// <summary>Completes a goal whose business is there already; otherwise listens first, then tells the progress.</summary>
    protected void ActivateUnless(bool isDone)
    {
        if (isDone) _goalSequenceSavedData.SetProgression(1);
        else SubscribeEventListener();
        SendOnProgress();
    }
}

/// <summary>Says which business a goal is about.</summary>
public abstract class SpecificGeneratorGoalExtendedData(string key) : GoalExtendedData
{
    public override string GoalTitle => Translator.Phrase(key + "_title");

    public override string GoalWording => Translator.PhraseVar(key + "_wording", NameOf(((IGeneratorGoal)Goal).GetGenerator()));
}
