using Core;
using Veltrane;

namespace Server;

/// <summary>A link came before the game could show anything.</summary>
public class DeepLinkColdStartUserMessage : UserMessageType
{
    public override Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        if (dependencies.TryResolveNullable<ScreenManager>() is null) return Pending;
        DeepLinkManager.ProcessEnqueudDeepLinkData();
        return Processed;
    }
}
