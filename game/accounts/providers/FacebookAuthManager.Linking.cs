/*
 * Links the Facebook login to the player's account, unlinks it, and signs in to the old account
 * after a conflict. LinkFacebookToAnonymousAccount hands the steps to
 * AuthManager.HandleAccountLinking as callbacks, which end in OnLinked, OnLinkFailed or
 * LoadOldAccount. Initialize has to come first, because OnLinked throws without the social
 * service.
 */
using Core.Loading;
using Platform.SignIn;
using Server;
using Services;
using UI.Modals;
using Veltrane;

namespace Core.Auth;

// Letting the login open the player's account.
public partial class FacebookAuthManager
{
    private const string SignUpOffer = "facebook_sign_up";

    private Social? _socialService;
    private ScreenManager? _screenManager;

    public void Initialize(ScreenManager screenManager, Social? social) => (_screenManager, _socialService) = (screenManager, social);

    /// <summary>A link that fails or is given up logs out again before the caller hears of it.</summary>
    public Task LinkFacebookToAnonymousAccount(Action successCallback, AuthManager.ErrorCallback errorCallback)
    {
        // Raised before the sign-in starts, so a listener that asks for the login now still finds
        // the old state.
        Shared.LoginChange?.Invoke();
        return AuthManager.TraceFailure("LiFaBoToAnAc", AuthManager.Instance.HandleAccountLinking(
            SignInFacebookAsync, GetFacebookCredential, "Facebook", AuthType.Facebook,
            () => OnLinked(successCallback), message => OnLinkFailed(message, errorCallback).DoNotAwait(),
            onConflictLoadOld: () => LoadOldAccount().DoNotAwait(), updateCredential: UpdateCredential, providerId: ProviderIds.Facebook));
    }

    public void UpdateCredential(SignInCredential? credential)
    {
        // Null and invalid credentials are passed over, so they can't wipe out a good one that
        // LoadOldAccount may need.
        if (credential is { IsValid: true }) Shared.UpdatedCredential = credential;
    }

    public Task<SignInCredential?> GetUpdatedCredential() => Task.FromResult(Shared.UpdatedCredential);

    public async Task UnLinkFacebookAccountAsync()
    {
        SignInCredential credential = await GetFacebookCredential();
        try
        {
            await PlatformWork.Run("sign-in: unlink", () => SignIn.Service.UnlinkAsync(credential.ProviderId));
        }
        catch (OperationCanceledException)
        {
            // Cancelling is turned into the exception type that this class uses for failed
            // sign-ins; other failures pass through unchanged.
            throw new AuthException("LinkWithCredentialAsync was canceled.");
        }
    }

    private static async Task OnLinkFailed(string message, AuthManager.ErrorCallback errorCallback)
    {
        // LogoutAsync raises LoginChange as well, so its listeners hear of the end before the
        // caller's callback does.
        await LogoutAsync();
        errorCallback(message);
    }

    private void OnLinked(Action successCallback)
    {
        (_socialService ?? throw new InvalidOperationException("Social service was null!")).SendFacebookDataToServer().DoNotAwait();
        var offers = PexilLoader.Instance.DependencyContainer!.Resolve<FreeOffers>();
        // Null means that there is nothing to show or save for the offer; the link counts as a
        // success either way.
        if (offers.SetOfferAsComplete(SignUpOffer, SprayVisuals.Enabled, award: true) is { } offer)
        {
            // The link is kept already, and can't be made a second time.
            UserService.Instance.UserSaver.RequestSave(immediately: true, critical: true).DoNotAwait();
            _screenManager!.ShowModal<FreeOfferCompleteModal>(forceToTopOfQueue: true)?.SetOffer((int)offer.Amount, "freeoffercomplete_body_authmanager");
        }
        successCallback();
        Shared.LoginChange?.Invoke();
    }

    /// <summary>Whatever comes of the sign-in, the game starts anew: it has stopped saving.</summary>
    private async Task LoadOldAccount()
    {
        try
        {
            await AuthManager.SignInWith(await GetFacebookCredential());
        }
        catch (Exception failure) when (failure.Message.Contains("Duplicate credential received") && Shared.UpdatedCredential is { } updated)
        {
            // Only this one failure is tried again, recognised by its message, and only if
            // UpdateCredential has left a credential. Another failure reaches the caller after the
            // scene has been loaded.
            await AuthManager.SignInWith(updated);
        }
        finally
        {
            await Scenes.Load(LoadingManager.SceneName);
        }
    }
}
