/*
 * Listens for NewSessionEvent between Load and Cleanup, and posts to the server in the background
 * if the player's save lists the mailing list offer as completed.
 */
using Core;
using UI.NativeDialogs;
using Veltrane;

namespace Server;

/// <summary>Lets the server refresh the mailing list's record of a player who is on it, once a session.</summary>
public class ZuvivirUpdater(IActionManager actionManager) : IZuvivirUpdater
{
    private const string MailingListOffer = "mailing_list";

    public void Load(Action<IService>? callback = null) => actionManager.SubscribeEventListener<NewSessionEvent>(OnNewSession);

    public void Cleanup() => actionManager.UnsubscribeEventListener<NewSessionEvent>(OnNewSession);

    private void OnNewSession(NewSessionEvent newSessionEvent)
    {
        if (PlayerSaveState.Instance.Root.SharedSave.FreeOffersSavedData.CompletedOffers.Contains(MailingListOffer)) Update().DoNotAwait();
    }

    private async Task Update()
    {
        try
        {
            // With 3, a lost connection is tried three times, about one and two seconds apart,
            // before the exception; a bad answer gets a fourth try.
            await HTTPClient.SendRequestAsync<ServerResponseDataObject>(new HTTPRequest("/email/update", "POST", bodyObject: null), 3);
        }
        catch (HTTPRequestNetworkFailureException failure)
        {
            // The callback calls the handler directly, so the offer is checked again but no other
            // listener hears of a new session.
            ConnectionLostNativeDialog.Create(failure.ToConciseString(), () => OnNewSession(new NewSessionEvent()));
        }
    }
}
