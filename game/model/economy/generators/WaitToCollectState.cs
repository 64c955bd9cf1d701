/*
 * Allows collecting, automating and adding units but not buying; progress reads as full, and
 * transitions and timer refreshes do nothing.
 */
namespace Veltrane;

public sealed class WaitToCollectState : IGeneratorState
{
    public bool canBuy => false;
    public bool canIncrementGeneratorUnit => true;
    public bool canCollect => true;
    public bool canAutomate => true;
    public float progress => 1;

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
