namespace Veltrane;

/// <summary>What the screens say about a goal. The texts are made anew on each read.</summary>
public abstract class GoalExtendedData
{
    public IGoal Goal { get; set; } = null!;

    /// <summary>The sentence that explains the goal.</summary>
    public abstract string GoalWording { get; }

    public abstract string GoalTitle { get; }

    /// <summary>The ending of phrases that have a form for one and another for several.</summary>
    protected string Number => Goal.goalData.amount > 1 ? "plural" : "singular";

    protected static string NameOf(ICurrency? currency) => currency?.GetVisuals()?.CurrencyName ?? "";

    protected static string NameOf(IGenerator? generator) =>
        generator?.generatorData.GetVisuals<ICurrencyVisualData>()?.CurrencyName ?? "";
}
