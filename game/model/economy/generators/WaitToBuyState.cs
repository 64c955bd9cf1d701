/*
 * Allows only buying: progress stays 0, and entering, leaving or refreshing the timer changes
 * nothing, so one instance holds no data.
 */
namespace Veltrane;

public sealed class WaitToBuyState : IGeneratorState
{
    public bool canBuy => true;
    public bool canIncrementGeneratorUnit => false;
    public bool canCollect => false;
    public bool canAutomate => false;
    public float progress => 0;

    public void Enter(IGeneratorState? previousState)
    {
    }

    public void Exit(IGeneratorState? nextState)
    {
    }

    public void RefreshTimer(double timeOffset)
    {
    }
}
