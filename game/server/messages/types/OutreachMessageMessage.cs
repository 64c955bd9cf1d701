/*
 * Shows the support desk's message in a dialog that also gets the desk itself. Until the screens
 * can be resolved and the desk exists, the message stays pending and nothing is shown.
 */
using Core;
using Services.SupportDesk;
using UI.Modals;
using Veltrane;

namespace Server;

/// <summary>The support desk would like a word with the player.</summary>
public class OutreachMessageMessage : UserMessageType
{
    public string message = "";

    public override Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        var desk = dependencies.Resolve<HelpshiftManager>();
        if (dependencies.TryResolveNullable<ScreenManager>() is not { } screens || !desk.Exists()) return Pending;
        screens.ShowModal<OutreachMessageModal>(forceToTopOfQueue: false)?.SetMessage(message, desk);
        return Processed;
    }
}
