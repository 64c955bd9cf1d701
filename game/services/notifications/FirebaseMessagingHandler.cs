namespace Services.Notifications;

/// <summary>Receives push messages. There is no service yet that sends any.</summary>
[Unfinished("no push message is received")]
public class FirebaseMessagingHandler
{
    /// <summary>Whether push messages can come.</summary>
    public Task<bool> InitializeFirebaseAsync() => Task.FromResult(false);

    public void Cleanup()
    {
    }
}
