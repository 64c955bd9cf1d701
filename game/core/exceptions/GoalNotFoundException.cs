/*
 * Uses the constructor with a message only, so goal and goalData stay null.
 */
namespace Veltrane;

public class GoalNotFoundException(string message) : GoalException(message);
