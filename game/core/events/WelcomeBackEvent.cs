/*
 * An action with an empty Do and an empty dispatch list, so no listener type is told of it.
 */
using Veltrane;

public class WelcomeBackEvent : IAction
{
    public double timeGone { get; }

    public Type[] dispatchAs => [];

    public void Load(IGoal goal)
    {
    }

    public void Do()
    {
    }

    public WelcomeBackEvent CloneDependencies() => new();

    public void OnReturnToPool() => throw new NotImplementedException();
}
