namespace Server;

/// <summary>
/// Keeps what the server tells of the player. None of it takes effect yet, so nothing is acknowledged and the server
/// goes on telling it.
/// </summary>
[Unfinished("no message takes effect or is acknowledged")]
public class UserMessageProcessor
{
    private readonly Queue<UserMessageObject> _pendingClientMessages = [];

    public static UserMessageProcessor Instance => ProcessState.Of<UserMessageProcessor>();

    public void EnqueueUserMessages(UserMessageObject[] messages)
    {
        foreach (UserMessageObject message in messages)
        {
            if (_pendingClientMessages.All(pending => pending._id != message._id)) _pendingClientMessages.Enqueue(message);
        }
    }

    /// <summary>Lets what has been told take effect, as far as it can.</summary>
    public Task ProcessUserMessageQueue() => Task.CompletedTask;

    /// <summary>The messages that have taken effect and that the server doesn't know of yet.</summary>
    public string[] GetClientProcessedMessages() => [];

    public void ClearClientProcessedMessages(string[] remove)
    {
    }
}
