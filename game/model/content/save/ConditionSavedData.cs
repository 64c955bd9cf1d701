/*
 * Stores whether a condition is met; SetIsMet overwrites the flag, so a met condition can become
 * unmet again.
 */
namespace Veltrane;

public class ConditionSavedData
{
    public bool met;

    public void SetIsMet(bool isMet) => met = isMet;
}
