namespace Platform.Notifications;

/// <summary>What a notification needs of the game's window.</summary>
public interface IGameWindow
{
    bool IsInFront { get; }

    /// <summary>While it is set, the game doesn't hear that its window has come to the front.</summary>
    bool HoldsFocusBack { set; }

    void AskForAttention();

    /// <summary>Runs it on the main thread, also while the window is minimised.</summary>
    void Post(Action action);
}
