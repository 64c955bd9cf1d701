/*
 * Pays all rewards of a purchase and then shows one dialog, chosen by visuals. All checks come
 * before the first payment, so a message that has to wait has paid nothing and can be told again
 * without paying twice.
 */
using Core;
using UI.Modals;
using Veltrane;

namespace Server;

/// <summary>What a purchase brings.</summary>
public class PurchaseUserMessage : RewardsUserMessage
{
    private const string Source = "source_purchase";

    public string? visuals;

    public override Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        if (!PexilLoader.Instance.IsLoaded) return Wait("PexilLoader is not loaded yet");
        if (dependencies.TryResolveNullable<ScreenManager>() is not { } screens) return Wait("ScreenManager is null");
        if (dependencies.TryResolveNullable<ICurrencyManager>() is not { } currencies) return Wait("CurrencyManager is null");
        if (FirstUnknownReward(currencies) is { } unknown) return Wait("Currency does not exist: " + unknown.currencyId);
        // An empty or missing list is acknowledged without a payment or a dialog.
        if (Rewards is not [var first, ..]) return Processed;

        bool isPlain = visuals == "purchase_dialog";
        // With "purchase_dialog" and three rewards, all three are paid but the dialog shows only
        // the first; any other value, null included, shows all three.
        SprayVisuals spray = isPlain ? SprayVisuals.ManuallyCalled : SprayVisuals.Disabled;
        Quietly(screens, () => Array.ForEach(Rewards, reward => TryAdd(currencies, reward.currencyId, reward.currencyAmount, Source, spray)));
        if (isPlain)
            screens.ShowModal<PurchaseCompleteModal>(forceToTopOfQueue: false)?.SetReward(first.currencyId, first.currencyAmount, Source);
        else
            screens.ShowModal<CoolerRewardModal>(forceToTopOfQueue: false)?.SetReward([.. Rewards.Select(reward => new CurrencyAmount(reward.currencyId, reward.currencyAmount))]);
        return Processed;
    }

    private static Task<UserMessageResult> Wait(string reason)
    {
        Debug.LogError($"PurchaseUserMessage::Process - {reason} - Putting message back into pending");
        return Pending;
    }
}
