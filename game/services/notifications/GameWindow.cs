using Platform.Notifications;

namespace Services.Notifications;

internal sealed class GameWindow : IGameWindow
{
    // Kept, for a timer's thread can call after this run has ended.
    private readonly SynchronizationContext _mainThread = SynchronizationContext.Current!;

    public bool IsInFront => Host.Running.IsFocused && !Host.Running.IsPaused;

    public bool HoldsFocusBack
    {
        set => Host.Running.HoldsFocusBack = value;
    }

    public void AskForAttention() => Host.Running.AskForAttention();

    public void Post(Action action) => _mainThread.Post(_ => action(), null);
}
