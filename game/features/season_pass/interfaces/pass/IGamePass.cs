namespace Features.GamePass;

/// <summary>One running pass: its tracks, its tasks and its status.</summary>
public interface IGamePass
{
    /// <summary>Raised at most once a frame; true when one of the changes must be saved at once.</summary>
    event Action<bool>? GamePassStateChanged;

    string Id { get; }

    /// <summary>0 until the player has begun.</summary>
    int UserStartDay { get; set; }

    /// <summary>Free, then premium.</summary>
    List<ITrack> Tracks { get; }

    List<ITask> Tasks { get; }

    GamePassTheming? Theming { get; }

    /// <summary>The same snapshot until the next change.</summary>
    IGamePassState GetState();

    void SetState(IGamePassState state);

    /// <summary>To be called by whatever changes something that is saved.</summary>
    void SetGamePassStateChanged(bool critical);

    GamePassStatus Status { get; }

    DateTime StartDate { get; }

    DateTime EndDate { get; }

    ITaskScheduler TaskScheduler { get; }

    void SetStatus(GamePassStatus status);

    Task Initialize(IGamePassDataObject template, ITaskScheduler scheduler);

    void Cleanup();
}
