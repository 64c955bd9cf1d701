namespace Features.GamePass;

/// <summary>Holds a template and makes the pieces of a pass from it, anew at each call.</summary>
public interface IGamePassDataObject
{
    /// <summary>Default tasks, daily ones, then quests.</summary>
    List<ITask> GetTasks();

    DateTime GetStartDate();

    DateTime GetEndDate();

    /// <summary>Free, then premium.</summary>
    List<ITrack> GetTracks();

    string GetId();

    void SetData<T>(T value);

    /// <summary>An error unless a value was set as exactly this type.</summary>
    T GetData<T>();
}
