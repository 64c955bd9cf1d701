namespace Features.GamePass;

/// <summary>Gives the active tasks what makes them progress.</summary>
public interface ITaskObjectsMediator
{
    /// <summary>Called for each new pass.</summary>
    void Initialize();

    void OnReload();

    void StopTrackingTasks();

    void StartTrackingTasks();
}
