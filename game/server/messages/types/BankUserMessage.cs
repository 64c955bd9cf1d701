using Core;
using Veltrane;

namespace Server;

/// <summary>The bank has been bought. It is the town's, so an event has to be left first.</summary>
public class BankUserMessage : UserMessageType
{
    public override Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        if (dependencies.TryResolveNullable<BankService>() is not { } bank || PexilLoader.Instance.CurrentContent is null or IEventContent) return Pending;
        bank.ClaimBank();
        return Processed;
    }
}
