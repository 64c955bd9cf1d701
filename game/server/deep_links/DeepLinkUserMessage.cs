/*
 * Redeems a reward link with the server and then credits it to the player. Process checks what it
 * needs locally, awaits redeemDeepLink, checks the running game again, enters the link in the
 * player's history, adds the currency, starts a save and shows the dialog. It returns Pending when
 * a condition up to the second check fails, and Processed once the history holds the link.
 */
using Core;
using UI.Modals;
using Veltrane;

namespace Server;

/// <summary>A sound reward link. It pays when the server has redeemed it, and only then.</summary>
public class DeepLinkUserMessage : UserMessageType
{
    private const string Source = "deeplink_usermessage";

    public DeepLinkDataObject deepLinkDataObject = new();

    private static PlayerDataObject? Player => UserService.Instance.CurrentSession?.PlayerData;

    public override async Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        DeepLinkDataObject link = deepLinkDataObject;
        // The server is asked last, so no link is redeemed there while a manager, the player's id
        // or a readable amount is missing.
        if (dependencies.TryResolveNullable<ICurrencyManager>() is not { } currencies
            || dependencies.TryResolveNullable<ScreenManager>() is not { } screens
            || Player?.uid is not { Length: > 0 } uid
            || DeepLinkReading.ReadAmount(link.currencyAmount) is not { } amount
            || !await redeemDeepLink(link))
            return UserMessageResult.Pending;

        // Meanwhile the game may have been left, or the same link been paid by another run of the queue.
        if (PexilLoader.Instance is not { IsLoaded: true } loader || loader.DependencyContainer != dependencies || !currencies.CurrencyExists(link.currencyId))
            return UserMessageResult.Pending;
        var redemption = new DeepLinkRedemptionSavedData { uid = uid, deepLinkId = link.deepLinkId, deepLinkUrlId = link.deepLinkId, ts = Clock.Provider.GetLocalNow() };
        // TryAdd is check and mark in one, and nothing is awaited between it and the payment: a
        // second run with the same id finds the entry and ends without paying. DeepLinkManager
        // looks in the same history to recognize a used link.
        if (!(Player!.deepLinksHistory ??= []).TryAdd(link.deepLinkId, redemption)) return UserMessageResult.Processed;

        TryAdd(currencies, link.currencyId, amount, Source, SprayVisuals.ManuallyCalled);
        // Not awaited, so the dialog doesn't wait for the save; saveUserDataImmediately catches
        // and traces its own failures.
        saveUserDataImmediately().DoNotAwait();
        screens.ShowModal<SupportUpdateModal>(forceToTopOfQueue: false)
            ?.SetPaidReward(link.currencyId, amount, Source, "deeplink_modal_title", "deeplink_modal_popup_message");
        return UserMessageResult.Processed;
    }

    /// <summary>
    /// Gives false for a null answer as for an exception, so that Process ends as Pending and pays
    /// nothing.
    /// </summary>
    private static async Task<bool> redeemDeepLink(DeepLinkDataObject link)
    {
        var body = new Dictionary<string, object?>
        {
            ["deeplinkId"] = link.deepLinkId,
            ["currencyId"] = link.currencyId,
            ["currencyAmount"] = link.currencyAmount,
            ["expiryDateString"] = link.expiryDateString,
            ["originalDeepLinkString"] = link.originalDeepLinkString,
            ["mediaSource"] = link.mediaSource,
        };
        try
        {
            return await HTTPClient.SendRequestAsync<ServerResponseDataObject>(new HTTPRequest("/deeplink/redeem", "POST", body), 3, 10) is not null;
        }
        catch (Exception failure)
        {
            DeepLinkManager.Trace(failure is HTTPRequestNetworkFailureException ? "Network failure!!" : "DeMa:ReDeLi:ReqEXC-" + failure.Message);
            Debug.LogException(failure);
            return false;
        }
    }

    private static async Task saveUserDataImmediately()
    {
        try
        {
            await UserService.Instance.UserSaver.RequestSave(immediately: true, critical: true);
        }
        catch (Exception failure)
        {
            DeepLinkManager.Trace("DeMa:SaUsDaIm:ReqEXC-" + failure.Message);
        }
    }
}
