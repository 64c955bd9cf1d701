namespace Platform.Push;

/// <param name="Title">Null for a message that has only data.</param>
/// <param name="WasOpened">Whether the player has tapped it.</param>
public sealed record PushMessage(string Id, string? Title, string? Body, bool WasOpened);

/// <summary>The hosted service for push messages. Its notices come on the main thread.</summary>
public interface IPushService
{
    /// <summary>Whoever begins to listen is told the last token, if there is one.</summary>
    event Action<string>? TokenReceived;

    event Action<PushMessage>? MessageReceived;

    bool RegistersOnInitialization { get; set; }

    /// <summary>What the system has handed to the game with the message by which it was last opened.</summary>
    IReadOnlyDictionary<string, object?> LaunchExtras { get; }

    Task DeleteTokenAsync();

    Task<string> GetTokenAsync();

    Task SubscribeAsync(string topic);

    Task UnsubscribeAsync(string topic);
}
