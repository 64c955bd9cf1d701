using System.Text.Json;
using Core;
using Core.Json;
using Core.Utils;
using Core.Utils.Constants;
using Veltrane;

namespace Server;

/// <summary>
/// Lets what the server tells of the player take effect, one message after another. The next save acknowledges those that
/// have; the server tells the others again.
/// </summary>
public partial class UserMessageProcessor
{
    private readonly HashSet<string> _processedClientMessages = [];
    private readonly List<string> _pendingClientMessageAcks = [];
    private Queue<UserMessageObject> _pendingClientMessages = [];

    public static UserMessageProcessor Instance => ProcessState.Of<UserMessageProcessor>();

    /// <summary>Turns old ids into the current ones.</summary>
    public static string UpdateCurrencyNames(string json) => EntityRenameTable.Convert(json);

    public void EnqueueUserMessages(UserMessageObject?[] messages)
    {
        foreach (UserMessageObject? message in messages)
        {
            if (message is null) Debug.LogError("Enqueueing user message exception: there is no message");
            else if (_pendingClientMessages.All(pending => pending._id != message._id)) _pendingClientMessages.Enqueue(message);
        }
    }

    /// <summary>Runs what is queued, as far as it can. A message that fails ends the run; those behind it wait for the next.</summary>
    public async Task ProcessUserMessageQueue()
    {
        // Asked anew for each: the game may have been left while a message waited for the server.
        while (PexilLoader.Instance is { IsLoaded: true, DependencyContainer: { } container } && TakeNext() is { } message)
        {
            if (_processedClientMessages.Contains(message._id))
            {
                Debug.LogWarning($"Already processed Client Messages {message._id}-{message.type}. If this happens often, maybe server is having performance issues and bunching responses together?");
                continue;
            }
            if (Parse(message) is not { } record)
            {
                Debug.LogError($"Unknown user message type! {message.type} message.dataJson {message.dataJson}");
                continue;
            }
            if (record is DeepLinkUserMessage link && DeepLinkManager.ProcessAndReturnDeepLinkMessageType(link, container) is { } prompt)
            {
                await Requeue(message, prompt, container);
                return;
            }
            if (await record.Process(container) == UserMessageResult.Processed && !IsInternal(message)) Acknowledge(message._id, record);
            if (Preferences.GetText(DeepLinkPrefKeyConstants.REQUEUED) != "") Preferences.SetText(DeepLinkPrefKeyConstants.REQUEUED, "");
        }
    }

    /// <summary>The messages that have taken effect and that the server doesn't know of yet.</summary>
    public string[] GetClientProcessedMessages() => [.. _pendingClientMessageAcks];

    /// <summary>The server has taken note of these.</summary>
    public void ClearClientProcessedMessages(string[] remove)
    {
        foreach (string id in remove)
        {
            if (!_pendingClientMessageAcks.Remove(id) && !_processedClientMessages.Contains(id))
                Debug.LogError("Tried to remove user message but it didn't exist! " + id);
        }
    }

    /// <summary>
    /// For a new login, which goes on from the server's save, perhaps another player's: whatever that save hasn't
    /// acknowledged is told again. Links are the device's own, and stay.
    /// </summary>
    public void ForgetServerMessages()
    {
        _pendingClientMessages = new Queue<UserMessageObject>(_pendingClientMessages.Where(IsInternal));
        _processedClientMessages.Clear();
        _pendingClientMessageAcks.Clear();
    }

    private static bool IsInternal(UserMessageObject message) =>
        message.type is DeepLinkManager.RewardMessage or DeepLinkManager.UsedMessage or DeepLinkManager.ColdStartMessage;

    private static UserMessageType? Parse(UserMessageObject message)
    {
        if (message.type is DeepLinkManager.RewardMessage or DeepLinkManager.UsedMessage)
            SmartLogger.Log($"{message.type} user message found!", SmartLoggerTags.DEEPLINK_ACTIVITY);
        return message.type switch
        {
            "currency" => Renamed<CurrencyUserMessage>(),
            "offer" => Renamed<OfferUserMessage>(),
            "revu" => Renamed<RevuUserMessage>(),
            "email_signup" => Renamed<EmailSignUpUserMessage>(),
            "purchase" => Renamed<PurchaseUserMessage>(),
            "support" => Read<SupportUserMessage>(message.dataJson),
            "bank" => new BankUserMessage(),
            "gamepass" => new GamePassUserMessage(),
            "friends" => Read<FriendUserMessage>(message.dataJson),
            "app_version" => Read<AppVersionUpdateMessage>(message.dataJson),
            "attribution" => Read<AttributionUserMessage>(message.dataJson),
            "outreach_message" => Read<OutreachMessageMessage>(message.dataJson),
            DeepLinkManager.RewardMessage => Read<DeepLinkUserMessage>(message.dataJson),
            DeepLinkManager.UsedMessage => new DeepLinkUsedUserMessage(),
            DeepLinkManager.ColdStartMessage => new DeepLinkColdStartUserMessage(),
            _ => null,
        };

        T Renamed<T>() => Read<T>(UpdateCurrencyNames(message.dataJson));

        static T Read<T>(string json) => JsonSerializer.Deserialize<T>(json, JsonForms.Wire) ?? throw new JsonException($"There is no {typeof(T).Name}");
    }

    /// <summary>A link can end the run, so it comes last; of several, only the first stays.</summary>
    private UserMessageObject? TakeNext()
    {
        if (_pendingClientMessages.Count > 1)
        {
            ILookup<bool, UserMessageObject> areLinks = _pendingClientMessages.ToLookup(message => message.type == DeepLinkManager.RewardMessage);
            _pendingClientMessages = new Queue<UserMessageObject>([.. areLinks[false], .. areLinks[true].Take(1)]);
        }
        return _pendingClientMessages.TryDequeue(out UserMessageObject? next) ? next : null;
    }

    private async Task Requeue(UserMessageObject link, UserMessageType prompt, DependencyContainer container)
    {
        if (Preferences.GetText(DeepLinkPrefKeyConstants.REQUEUED) == "") await prompt.Process(container);
        Preferences.SetText(DeepLinkPrefKeyConstants.REQUEUED, "true");
        _pendingClientMessages.Enqueue(link);
    }

    private void Acknowledge(string id, UserMessageType record)
    {
        _processedClientMessages.Add(id);
        // Until its dialog has paid it, the server must keep a gift.
        if (record is SupportUserMessage { PayingDialog: { } dialog }) dialog.OnPaid += () => _pendingClientMessageAcks.Add(id);
        else _pendingClientMessageAcks.Add(id);
    }
}
