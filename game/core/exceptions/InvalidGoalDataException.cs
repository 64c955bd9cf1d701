/*
 * Can be made only from a goal or its data, so its message bears a type and an id.
 */
namespace Veltrane;

public class InvalidGoalDataException : GoalException
{
    public InvalidGoalDataException(IGoal goal, string message) : base(goal, message)
    {
    }

    public InvalidGoalDataException(IGoalData goalData, string message) : base(goalData, message)
    {
    }
}
