/*
 * Base of the goal errors, which keeps the goal or its data for handlers.
 */
namespace Veltrane;

/// <summary>Its message tells the type and the id of the goal.</summary>
public class GoalException : Exception
{
    /// <summary>
    /// Passes the message on without type or id, and leaves both properties null.
    /// </summary>
    public GoalException(string message) : base(message)
    {
    }

    /// <summary>
    /// Names the goal's runtime type but takes the id from its data; goalData itself stays null.
    /// </summary>
    public GoalException(IGoal goal, string message) : base(Describe(goal, goal.goalData, message)) => this.goal = goal;

    public GoalException(IGoalData goalData, string message) : base(Describe(goalData, goalData, message)) => this.goalData = goalData;

    public IGoal? goal { get; }

    public IGoalData? goalData { get; }

    private static string Describe(object source, IGoalData data, string message) =>
        $"[{source.GetType().Name}][id: {data.id}]: {message}";
}
