/*
 * Changes how the local services for configuration, asset delivery, friends and the game server
 * answer, by commands typed in the terminal. CommandShell finds the methods by their attribute and
 * checks the word count first, so args[0] exists wherever MinArgCount is at least 1. Commands that
 * change the server's data, or the way friends are answered, go on to make a request, so that the
 * game meets the change. Words that fit no choice end in Refuse.
 */
using System.Text.Json.Nodes;
using Core;
using Core.Auth;
using Platform.AssetDelivery;
using Platform.RemoteConfig;
using Platform.Social;
using Server;
using Services;
using Services.AssetBundles;
using Veltrane;

namespace Vuxo.DebugTerminal;

/// <summary>Makes the outside services do what they never do by themselves, to see how the game takes it. It all ends with the program.</summary>
public static class StandInCommands
{
    /// <summary>
    /// A long, so that its product with an int is computed in 64 bits: 2048 times this is
    /// 2147483648, one more than an int can hold.
    /// </summary>
    private const long Mebibyte = 1024 * 1024;

    /// <summary>
    /// Looked up at each use, so it follows the loader's current container. There must be one
    /// before "event large" or "friends" is run.
    /// </summary>
    private static DependencyContainer Container => PexilLoader.Instance.DependencyContainer!;

    /// <summary>
    /// Only a key that the configuration already has is published, and its letter case must match.
    /// The cast needs the local service to be the one in use.
    /// </summary>
    [RegisterCommand(Help = "Serve another value of the remote configuration", Hint = "config <key> <value>", MinArgCount = 2, MaxArgCount = 2)]
    private static void CommandConfig(CommandArg[] args)
    {
        if (PexilRemoteConfig.Instance.GetKeys().Contains(args[0].String))
            ((LocalRemoteConfig)PexilRemoteConfig.Instance.Service).Publish(args[0].String, args[1].String);
        else Refuse(args[0]);
    }

    /// <summary>
    /// Bool takes "true" and "false" in any letter case. Another word issues an error and counts as
    /// false.
    /// </summary>
    [RegisterCommand(Help = "Put all services out of reach, or back", Hint = "offline true|false", MinArgCount = 1, MaxArgCount = 1)]
    private static void CommandOffline(CommandArg[] args) => StandIns.Surroundings.IsOffline = args[0].Bool;

    [RegisterCommand(Help = "Let the server announce new content", MaxArgCount = 0)]
    private static void CommandBuild(CommandArg[] args)
    {
        // The announcement waits on the server until a save is answered, hence the request right
        // after it.
        GameNetwork.Current.GameServer.AnnounceBuild((int)ContentUpdatePolicy.LoadImmediately);
        HearFromServer();
    }

    [RegisterCommand(Help = "Change the timed event; leave the town and return to see it", Hint = "event paused|cancelled|newer|large|normal", MinArgCount = 1, MaxArgCount = 1)]
    private static void CommandEvent(CommandArg[] args)
    {
        // The command's name may be typed in any letter case, but these words must match exactly:
        // "Paused" is refused.
        switch (args[0].String)
        {
            case "paused" or "cancelled":
                // "event paused" sends paused: true and the announcement "A developer has paused
                // this event."
                AmendEvent(new JsonObject { [args[0].String] = true, ["announcement"] = $"A developer has {args[0]} this event." });
                break;
            case "newer":
                AmendEvent(new JsonObject { ["requiresUpdate"] = true });
                break;
            case "normal":
                // An empty object, so no member is amended.
                AmendEvent([]);
                break;
            // If no event is current or it has no content id, the guard fails and the word falls
            // through to Refuse. The size is set to exactly the download limit, in bytes, and the
            // server isn't involved.
            case "large" when Container.Resolve<IEventCalendar>().CurrentEventCalendarItem?.ContentInfo.contentDataId is { } content:
                ((LocalAssetDelivery)AssetManager.Delivery).Sizes[content] = GameSettings.Instance.PromptToDownloadLimitMB * Mebibyte;
                break;
            default:
                Refuse(args[0]);
                break;
        }
    }

    [RegisterCommand(Help = "Ask for the friends, with a mishap", Hint = "friends expired|timeout|normal", MinArgCount = 1, MaxArgCount = 1)]
    private static void CommandFriends(CommandArg[] args)
    {
        (string? Error, double Seconds)? mishap = args[0].String switch
        {
            "expired" => ("OAuthException", 0.02),
            // Long enough to open the friends' tab, which has to be waiting for the answer.
            "timeout" => ("Request timeout", 10),
            "normal" => (null, 0.02),
            _ => null,
        };
        // Null means an unknown word. "normal" is a pair whose error is null, so it passes here
        // and clears the failure below.
        if (mishap is not var (error, seconds))
        {
            Refuse(args[0]);
            return;
        }
        // The conduct is set before the upload starts, so that this very request meets it. It
        // stays in force for later ones, until the command is run again.
        var service = (LocalFacebook)SocialServices.Facebook;
        (service.Conduct.Failure, service.Conduct.Delay) = (error is null ? null : new IOException(error), TimeSpan.FromSeconds(seconds));
        Container.Resolve<ISocial>().TryUploadingFriends();
    }

    [RegisterCommand(Help = "Follow a link into the game", Hint = "link <address>", MinArgCount = 1, MaxArgCount = 1)]
    private static void CommandLink(CommandArg[] args) => App.OpenAddress(args[0].String);

    /// <summary>
    /// Saves at once after the change, since the game learns of it only from the answer.
    /// </summary>
    private static void AmendEvent(JsonObject members)
    {
        GameNetwork.Current.GameServer.AmendEvent(members);
        HearFromServer();
    }

    /// <summary>It tells its news with the answer to a save.</summary>
    private static void HearFromServer() => UserService.Instance.UserSaver.RequestSave(immediately: true, critical: true).DoNotAwait();

    private static void Refuse(CommandArg word) => Terminal.Shell.IssueErrorMessage("{0} is not possible here", word);
}
