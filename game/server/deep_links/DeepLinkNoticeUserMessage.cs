/*
 * Answers a link that can't be redeemed here by opening one dialog and counting the message as
 * processed; the derived types differ only in the dialog they name.
 */
using Core;
using UI.Modals;
using Veltrane;

namespace Server;

/// <summary>Says in a dialog why a link pays nothing here.</summary>
public abstract class DeepLinkNoticeUserMessage<TNotice> : UserMessageType where TNotice : Modal
{
    public override Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        dependencies.Resolve<ScreenManager>().ShowModal<TNotice>(forceToTopOfQueue: false);
        return Processed;
    }
}

public class DeepLinkUsedUserMessage : DeepLinkNoticeUserMessage<DeepLinkUsedModal>;

/// <summary>
/// DeepLinkManager picks this one when the link's currency is unknown and no event content is
/// running.
/// </summary>
public class DeepLinkEventScopeRequiredUserMessage : DeepLinkNoticeUserMessage<DeepLinkEventScopeModal>;

public class DeepLinkMainGameScopeRequiredUserMessage : DeepLinkNoticeUserMessage<DeepLinkMainGameScopeModal>;
