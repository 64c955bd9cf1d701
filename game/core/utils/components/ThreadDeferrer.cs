/*
 * Collects actions in two shared lists, which can be filled without an instance, and runs one list
 * in the frame update and the other in the late update. Nothing runs until an instance ticks.
 */
using Core.Utils;

/// <summary>Runs functions in the next frame's update, or after it.</summary>
public class ThreadDeferrer : SceneObjectSingleton<ThreadDeferrer>
{
    private static State Deferred => ProcessState.Of<State>();

    public static void DeferToUpdate(Action action) => Deferred.Update.Add(action);

    public static void DeferToLateUpdate(Action action) => Deferred.LateUpdate.Add(action);

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.KeepBetweenScenes();
    }

    protected override void OnFrame() => Run(ref Deferred.Update);

    protected override void OnLateFrame() => Run(ref Deferred.LateUpdate);

    /// <summary>
    /// Taken by reference, so that the shared field itself gets the fresh list while the old one is
    /// walked unchanged.
    /// </summary>
    private static void Run(ref List<Action> actions)
    {
        if (actions.Count == 0) return;
        List<Action> due = actions;
        // What is deferred meanwhile runs one frame later.
        actions = [];
        foreach (Action action in due)
        {
            // Caught for each action, so that one that fails is logged and the rest still run.
            try
            {
                action();
            }
            catch (Exception exception)
            {
                Debug.LogException(exception);
            }
        }
    }

    private sealed class State
    {
        public List<Action> Update = [], LateUpdate = [];
    }
}
