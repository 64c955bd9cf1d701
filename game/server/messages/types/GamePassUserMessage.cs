using Core;
using Features.GamePass;
using Veltrane;

namespace Server;

/// <summary>The season pass's premium track has been bought.</summary>
public class GamePassUserMessage : UserMessageType
{
    public override Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        dependencies.Resolve<ScreenManager>().ShowModal<PremiumTrackUnlockedModal>(forceToTopOfQueue: false);
        return Processed;
    }
}
