/*
 * Installs the support desk once, then asks it for the unread count at a steady interval. The
 * counts come back through HSEventsListener, which calls OnReceivedHelpShiftMessages; that tells
 * the bus and stores the number. Conversations take a separate path through Converse, which adds
 * the player's details to the configuration before opening the desk. Initialize has to run before
 * either path is of use, since it installs the desk and sets the listener.
 */
using System.Collections;
using Core;
using Core.Utils;
using Localization;
using Platform.SupportDesk;
using Server;
using Veltrane;

namespace Services.SupportDesk;

/// <summary>The way to the support desk: opens its conversation, and tells the bus how many answers are unread.</summary>
public class HelpshiftManager : SceneObjectSingleton<HelpshiftManager>
{
    private const float PollSeconds = 3;

    private readonly ISupportDesk _helpShiftManager = new LocalSupportDesk(StandIns.Surroundings, Translator.Phrase);
    private bool _isInitialized;

    /// <summary>Listeners of the bus's event still find the count from before it here.</summary>
    public int UnreadMessageCount { get; private set; }

    /// <summary>Called whenever the game has become playable; only the first call acts.</summary>
    public void Initialize()
    {
        if (_isInitialized) return;
        try
        {
            Trace("ST:GI");
            _helpShiftManager.Install(GamePlatformSettings.Instance.supportDeskPlatformId, GamePlatformSettings.Instance.supportDeskDomain);
            Trace("ST:COMP");
            // Set before the polling starts, so that the first count already has a receiver.
            _helpShiftManager.Listener = new HSEventsListener(this);
            Trace("SUNL");
            StartRoutine(CheckForNewMessages());
            // Set last: if a step above throws, the flag stays false and a later call tries again.
            _isInitialized = true;
        }
        catch (Exception failure)
        {
            Trace("ST:EXC-" + failure.Message);
            throw;
        }
    }

    /// <summary>Opens the conversation, and tells the desk who writes.</summary>
    public void ShowConversation(Dictionary<string, object>? configMap = null) => Converse(configMap ?? []).DoNotAwait();

    public void ShowReceivedMessageConversation(string message) =>
        ShowConversation(new() { ["initialUserMessage"] = $"I'm responding to your message: '{message}'" });

    public void RequestUnreadCount() => _helpShiftManager.RequestUnreadMessageCount().DoNotAwait();

    public void OnReceivedHelpShiftMessages(int count)
    {
        Trace("ORHSM-" + count);
        // Each start of the game has a bus of its own.
        if (PexilLoader.Instance.DependencyContainer?.TryResolveNullable<IActionManager>() is { } bus)
            bus.DispatchEventImmediate(new SupportDeskMessageReceivedEvent { MessageCount = count });
        // Runs even when there is no container or bus yet; the event is then skipped but the count
        // is kept.
        SetUnreadMessages(count);
    }

    public void SetUnreadMessages(int count)
    {
        Trace("SUM-" + count);
        UnreadMessageCount = count;
    }

    internal static void Trace(string step) => SmartLogger.Log("HSM:" + step, SmartLoggerTags.SUPPORT_DESK_ACTIVITY);

    /// <summary>
    /// The polling routine runs on this object, so it has to survive a change of scene.
    /// </summary>
    protected override void OnStarted() => Object.KeepBetweenScenes();

    private static Dictionary<string, object> CustomIssueFields()
    {
        string uid = UserService.Instance.GetUserId();
        return new()
        {
            ["user_id"] = Field(uid),
            ["stage"] = Field(PexilLoader.Instance.CurrentStageNumber),
            ["profile_url"] = Field($"{GamePlatformSettings.Instance.GameServer}/admin/user/{uid}"),
            ["game_abbr"] = Field(GamePlatformSettings.Instance.supportDeskGameAbbreviation),
        };

        // Wraps a value in the form used for each field: stage 12 becomes type "singleline" with
        // value 12.
        static Dictionary<string, object?> Field(object? value) => new() { ["type"] = "singleline", ["value"] = value };
    }

    private async Task Converse(Dictionary<string, object> configuration)
    {
        try
        {
            Trace("SC");
            // Writes into the caller's own dictionary and replaces any "cifs" or
            // "initiateChatOnLoad" already in it.
            configuration["cifs"] = CustomIssueFields();
            configuration["initiateChatOnLoad"] = true;
            await _helpShiftManager.ShowConversation(configuration);
            Trace("SC:COMP");
        }
        catch (Exception failure)
        {
            // Callers don't wait for the result, so a failure, also one from gathering the fields,
            // ends here as a trace.
            Trace("SC:Exc-" + failure.Message);
        }
    }

    private IEnumerator CheckForNewMessages()
    {
        Trace("CFNM");
        while (true)
        {
            Trace("CFNM:LOOP");
            // Not awaited, so a slow reply doesn't delay the next request three seconds later.
            RequestUnreadCount();
            yield return new WaitSeconds(PollSeconds);
        }
    }
}
