using System.Text.Json.Serialization;
using Core;
using UI.Modals;
using Veltrane;

namespace Server;

/// <summary>A gift of the support desk. Only its first reward counts.</summary>
public class SupportUserMessage : RewardsUserMessage
{
    /// <summary>The keys of two phrases.</summary>
    public string? title, message;

    /// <summary>Pays the gift when the player closes it.</summary>
    [JsonIgnore]
    public SupportUpdateModal? PayingDialog;

    public override Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        if (dependencies.TryResolveNullable<ScreenManager>() is not { } screens || FirstUnknownReward(dependencies.Resolve<ICurrencyManager>()) is not null)
            return Pending;
        screens.preventUpgradeableModals = false;
        if (Rewards is not [var gift, ..]) return Processed;
        if (screens.ShowModal<SupportUpdateModal>(forceToTopOfQueue: false) is not { } dialog) return Pending;
        dialog.SetReward(gift.currencyId, gift.currencyAmount, "source_support", title, message);
        PayingDialog = dialog;
        return Processed;
    }
}
